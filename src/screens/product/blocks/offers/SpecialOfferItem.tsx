/*
 * Draws one coupon in one of three forms: locked with a sign-in button, plain when it has no code,
 * or a row that folds out to show the code. All three share the same `summary` of icon,
 * description, timer and label. The fold state lives here, while the parent decides whether the
 * offer is active, locked or copied and does the copying and signing in through callbacks.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { SvgImage } from '@/components/SvgImage';
import { NewTimer } from '@/components/timers/NewTimer';
import { useRemoteConfig } from '@/config/remoteConfig';
import { ExclusiveLabel } from '@/features/cart/ExclusiveLabel';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { BANK_OFFER, LOCK_OUTLINED, OFFER_TAG, WALLET_OFFER } from '@/icons/offerKinds';
import { xmlTemplate } from '@/icons/picture';
import type { CouponEntry } from '@/records/purchase';
import { BLUE, GREY, MIST, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { useFold } from '../folding';
import { ROW } from '../looks';

const ICONS = new Map([
  ['bank_offer', BANK_OFFER],
  ['wallet_offer', WALLET_OFFER],
  ['login', LOCK_OUTLINED],
]);
/**
 * A kind without an entry in `ICONS`, or no kind at all, gets the general offer tag.
 */
const getIcon = (kind = '') => xmlTemplate(ICONS.get(kind) ?? OFFER_TAG);

export const OFFER_FRAME = { borderWidth: 1, borderColor: MIST, borderRadius: 10 } as const;

type SpecialOfferItemProps = {
  item: CouponEntry;
  /** False while the list hides this offer. It then renders nothing, but remembers whether it was open. */
  isActive: boolean;
  isLocked: boolean;
  copied: boolean;
  handleCopy: () => void;
  onLogin: () => void;
};

/** One offer. A press shows its code, unless it has none or the shopper must sign in first. */
export function SpecialOfferItem({ item, isActive, isLocked, copied, handleCopy, onLogin }: SpecialOfferItemProps) {
  const { isOpen, toggle } = useFold();
  // The timer needs both the remote switch and an end time above 0. An end time that is missing or
  // is no number becomes NaN, which fails `endTime > 0` just as 0 does.
  const endTime = useRemoteConfig().show_offer_timer_pdp === 'yes' ? Number(item.offer_end_time) : 0;
  // This return must stay below the hooks, because React needs them to run in the same order on
  // each render, and `isActive` changes when the list is opened or closed.
  if (!isActive) return null;

  const code = isLocked ? '' : item.name;
  // The lock is drawn smaller than the other icons, but its box keeps the width `ICON`, so the
  // descriptions of locked and open offers start at the same place.
  const side = isLocked ? 20 : 26;
  const summary = (
    <>
      <View style={styles.icon}>
        <SvgImage svg={getIcon(isLocked ? 'login' : item.type)} width={side} height={side} />
      </View>
      <View style={styles.words}>
        <View style={styles.description}>
          <AppText font="demi" line={19} style={styles.shrinking}>
            {item.info_description}
          </AppText>
          {endTime > 0 && <NewTimer endTime={endTime} />}
        </View>
        {item.is_exclusive && <ExclusiveLabel type={item.type} />}
      </View>
    </>
  );

  // A locked offer leaves here, before the parts that show a code, so the shopper sees only the
  // summary and the sign-in button.
  if (isLocked) {
    return (
      <BackgroundWrapper gradientColors={[PALE_PINK, 'white']} style={[OFFER_FRAME, styles.top]}>
        {summary}
        <Pressable role="button" hitSlop={8} onPress={onLogin} style={styles.login}>
          <AppText font="demi" size={12} color={PINK}>
            Login/ Sign up
          </AppText>
        </Pressable>
      </BackgroundWrapper>
    );
  }
  // With no code there is nothing to unfold, so the row is a plain view without a press or a
  // chevron.
  if (!code) return <View style={[OFFER_FRAME, styles.top]}>{summary}</View>;
  return (
    <View style={OFFER_FRAME}>
      <Pressable role="button" aria-expanded={isOpen} onPress={toggle} style={styles.top}>
        {summary}
        <View style={isOpen && styles.turned}>
          <ChevronDownIcon clr={GREY} width={13} height={8} />
        </View>
      </Pressable>
      {isOpen && (
        <Pressable role="button" onPress={handleCopy} style={styles.bottom}>
          <View style={styles.code}>
            <AppText font="bold">{code.toUpperCase()}</AppText>
          </View>
          <AppText font="demi" color={copied ? PINK : BLUE} aria-live="polite">
            {copied ? 'Copied' : 'Copy Code'}
          </AppText>
        </Pressable>
      )}
    </View>
  );
}

const SPACE = getDynamicWidth(10);
/**
 * The code row is indented by this width plus two spaces: the padding, the icon and the gap of the
 * row above. Before scaling that is 10 + 26 + 10 = 46, which puts the code under the description.
 */
const ICON = getDynamicWidth(26);

const styles = StyleSheet.create({
  top: { ...ROW, gap: SPACE, padding: SPACE },
  icon: { width: ICON, alignItems: 'center' },
  words: { flex: 1, gap: 5 },
  description: { ...ROW, flexWrap: 'wrap', gap: 5 },
  shrinking: { flexShrink: 1 },
  login: { paddingHorizontal: 8, paddingVertical: 7, borderWidth: 1, borderColor: PINK, borderRadius: 6, backgroundColor: 'white' },
  turned: { transform: [{ rotate: '180deg' }] },
  bottom: { ...ROW, justifyContent: 'space-between', gap: SPACE, padding: SPACE, paddingTop: 0, paddingLeft: ICON + 2 * SPACE },
  code: { flexShrink: 1, paddingHorizontal: 12, paddingVertical: 7, borderWidth: 1, borderStyle: 'dashed', borderColor: PINK, borderRadius: 6 },
});
