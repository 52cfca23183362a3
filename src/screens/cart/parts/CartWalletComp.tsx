/*
 * Draws the wallet row with the balance from the store and a switch. The parent owns the state of
 * the switch: `toggle` hands the new value up and reports it, and `active` brings it back.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { SwitchComp } from '@/components/choices';
import { SvgImage } from '@/components/SvgImage';
import { getCartWalletXml } from '@/icons/library/walletsAndGifts';
import { useCash } from '@/store/selectors';
import { GREEN } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { report } from '../lineReports';

/**
 * Serves as the visible text and as the label of the switch, so the two can't differ.
 */
const TITLE = 'Pay using RUVO Cash';

/** `canPay` limits only switching on. */
type CartWalletProps = { active: boolean; setActive: (isOn: boolean) => void; canPay: boolean };

export function CartWalletComp({ active, setActive, canPay }: CartWalletProps) {
  const balance = useCash();
  const toggle = (isOn: boolean) => {
    setActive(isOn);
    report('RuvoCashCheckbox', { enabled: isOn ? 'YES' : 'NO' });
  };
  // The switch gets no handler while it is off and either `canPay` is false or the balance is 0.
  // Once on, it keeps its handler: if the total falls to 0 and `canPay` turns false, the shopper
  // can still switch it off.
  return (
    <View style={styles.row}>
      <SvgImage svg={getCartWalletXml()} width={24} height={28} />
      <View style={styles.words}>
        <AppText font="demi" color="black">
          {TITLE}
        </AppText>
        <AppText size={12} color="black">
          Available Balance:{' '}
          <Span font="demi" color={GREEN}>
            ₹{balance}
          </Span>
        </AppText>
      </View>
      <SwitchComp label={TITLE} active={active} setActive={(canPay && balance > 0) || active ? toggle : undefined} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(5),
    paddingTop: 10,
    paddingBottom: 16,
    paddingHorizontal: responsiveWidth(5),
  },
  words: { flex: 1, gap: 4 },
});
