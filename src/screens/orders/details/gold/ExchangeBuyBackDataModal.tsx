/*
 * Shows the estimated value of the shopper's gold in a dialog, or a message in its place, with
 * ways to contact support below either of them. The message decides which: any text in `errroData`
 * hides the table, an empty string shows it. The contacts are drawn in both cases and share the
 * dialog's `onClose`, as opening the support page or starting a call also closes the dialog.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { settings } from '@/config/settings';
import { CloseIcon } from '@/icons/CloseIcon';
import { getCallIconSvg, getCopyPinkSvg, getSupportIconSvg } from '@/icons/library/contact';
import { useGo } from '@/navigation/go';
import { clipboard } from '@/platform/clipboard';
import { links } from '@/platform/links';
import type { ExchangeBuyBackEstimate } from '@/records/orders';
import { useAppSelector } from '@/store';
import { GREY, LINE, PALE_PINK, RED } from '@/utils/colors';
import { showNativeAlert } from '@/utils/toast';
import { Dialog } from '../Dialog';

/**
 * Being the default of `errroData`, this appears when the property is undefined. An empty string
 * is kept as it is.
 */
const ASK_US = 'Please connect with our experts to get the current estimated value of your gold.';

const Amount = ({ caption, value }: { caption: string; value?: number | string }) => (
  <View style={[styles.cell, styles.parted]}>
    <AppText size={12} color={GREY}>
      {caption}
    </AppText>
    <AppText font="demi">{value}</AppText>
  </View>
);

/**
 * The first row holds today's two amounts, the rows of `table_data` follow. With `data` null only
 * the first row is drawn, with its amounts blank.
 */
function EstimateTable({ data }: { data: ExchangeBuyBackEstimate | null }) {
  const rows = data?.table_data ?? [];
  // The first and the last row are tinted. The position serves as the key in rows and columns, as
  // the values carry no id, and column 0 gets the wide style of a caption.
  return (
    <View style={styles.table}>
      <View style={[styles.row, styles.marked]}>
        <View style={[styles.cell, styles.first]}>
          <AppText role="heading" font="demi" numberOfLines={2}>
            Today’s Estimated Value
          </AppText>
        </View>
        <Amount caption="Exchange" value={data?.exchange_amount} />
        <Amount caption="Sell" value={data?.buy_back_amount} />
      </View>
      {rows.map(({ values, isBold }, place) => (
        <View key={place} style={[styles.row, styles.ruled, place === rows.length - 1 && styles.marked]}>
          {values?.map((value, column) => (
            <View key={column} style={[styles.cell, column === 0 ? styles.first : styles.parted]}>
              <AppText font={isBold ? 'demi' : 'reg'} size={13}>
                {value}
              </AppText>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

function Contacts({ onClose }: { onClose: () => void }) {
  const go = useGo();
  // Members and other shoppers have different numbers. A missing one becomes an empty string,
  // which makes the handlers for calling and copying do nothing.
  const number = useAppSelector(({ zenno, settings: { userProfile } }) =>
    String(zenno.inbound_numbers?.[userProfile?.is_tuli_member ? 'ostra' : 'inbound_line'] ?? '').trim(),
  );
  const handleSupport = () => {
    // The dialog is closed before the new page is pushed, so it doesn't stay open over the
    // navigation.
    onClose();
    go.push('GenericWebView', { data: { url: settings.supportUrl } });
  };
  // Android would need an extra permission to check first whether the phone can make calls.
  const handleCall = () => number && links.open(`tel:${number}`).then(onClose, () => undefined);
  // Copying leaves the dialog open and reports either result in an alert. A call closes the dialog
  // only once the link has opened, so after a failure the number can still be read and copied.
  const handleCopy = () =>
    number &&
    clipboard.set(number).then(
      () => showNativeAlert('Phone number copied successfully'),
      () => showNativeAlert('The number couldn’t be copied'),
    );

  return (
    <View style={styles.contacts}>
      <Pressable role="button" onPress={handleSupport} style={styles.contact}>
        <SvgImage svg={getSupportIconSvg()} width={16} height={16} />
        <AppText font="demi" size={13}>
          Support & FAQ
        </AppText>
      </Pressable>
      <View style={styles.contact}>
        <Pressable role="button" onPress={handleCall} style={styles.contact}>
          <SvgImage svg={getCallIconSvg()} width={15} height={15} />
          <AppText font="demi" size={13}>
            Call Us On {number}
          </AppText>
        </Pressable>
        <Pressable role="button" aria-label="Copy the number" hitSlop={10} onPress={handleCopy}>
          <SvgImage svg={getCopyPinkSvg()} width={16} height={16} />
        </Pressable>
      </View>
    </View>
  );
}

type EstimateProps = {
  visible: boolean;
  onClose: () => void;
  data: ExchangeBuyBackEstimate | null;
  /** Unless empty, shown instead of the amounts. */
  errroData?: string;
};

/**
 * Callers that want the table must pass an empty `errroData`; leaving it out shows the default
 * message even when `data` is given.
 */
export function ExchangeBuyBackDataModal({ visible, onClose, data, errroData = ASK_US }: EstimateProps) {
  return (
    <Dialog visible={visible} label="Your gold’s value" onClose={onClose}>
      <ScrollView contentContainerStyle={styles.content}>
        {errroData ? (
          <View role="alert" style={styles.error}>
            <View style={styles.disc}>
              <CloseIcon clr="white" size={24} />
            </View>
            <AppText font="demi" size={18}>
              Estimation Error
            </AppText>
            <AppText color={GREY} align="center">
              {errroData}
            </AppText>
          </View>
        ) : (
          <EstimateTable data={data} />
        )}
        <Contacts onClose={onClose} />
      </ScrollView>
    </Dialog>
  );
}

/**
 * In a list of styles the later one wins, so `first` must come after `cell` to raise its flex from
 * 1 to 2. With three columns the widths are about a half and two quarters. The radius of `disc` is
 * half of its size, (24 + 2 * 10) / 2 = 22, which makes it a circle.
 */
const styles = StyleSheet.create({
  content: { gap: 8, padding: 14, paddingBottom: 6 },
  table: { overflow: 'hidden', borderWidth: 1, borderColor: LINE, borderRadius: 8 },
  row: { flexDirection: 'row' },
  ruled: { borderTopWidth: 1, borderTopColor: LINE },
  marked: { backgroundColor: PALE_PINK },
  cell: { flex: 1, justifyContent: 'center', padding: 8 },
  first: { flex: 2 },
  parted: { alignItems: 'center', paddingHorizontal: 2, borderLeftWidth: 1, borderLeftColor: LINE },
  error: { alignItems: 'center', gap: 8, paddingVertical: 12 },
  disc: { padding: 10, borderRadius: 22, backgroundColor: RED },
  contacts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  contact: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
});
