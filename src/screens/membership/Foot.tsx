/*
 * Builds the bottom area of the membership screens: some legal text above one wide black button.
 * Foot provides the shared frame, and the two exported variants differ in what they put inside it.
 * The offer variant adds links to the policies and the price from the store, while the member
 * variant has plain text only. Button props pass through untouched except for Styles.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { BlackButtonCustom } from '@/components/buttons';
import { settings } from '@/config/settings';
import { useGo } from '@/navigation/go';
import { useAppSelector } from '@/store';
import { GREY, INK, MIST } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

type ButtonProps = ComponentProps<typeof BlackButtonCustom>;

/**
 * Styles comes after the spread so that the caller's styles are added to the defaults instead of
 * replacing them. The caller's come last and therefore win, and a false value is ignored.
 */
const Foot = ({ children, ...button }: ButtonProps & { children: ReactNode }) => (
  <View style={styles.foot}>
    {children}
    <BlackButtonCustom {...button} Styles={[styles.button, button.Styles]} />
  </View>
);

function Policy({ page, title }: { page: string; title: string }) {
  const go = useGo();
  // The support address must end in a slash, since none is added here. The page "privacy-policy"
  // gives that address followed by "pages/privacy-policy.html".
  const open = () => go.push('SimpleWebPage', { data: { url: `${settings.supportUrl}pages/${page}.html`, title } });
  return (
    <Span role="link" color={INK} onPress={open} style={styles.link}>
      {title}
    </Span>
  );
}

/** The terms and the price, above the button that buys the membership. */
export function OfferFoot(button: ButtonProps) {
  // Reading the price through the selector redraws the foot when the stored price changes.
  const price = useAppSelector(({ zenno }) => zenno.price);
  return (
    <Foot {...button}>
      <AppText size={12} line={18} color={GREY}>
        By clicking ‘Pay and Become Member’. I agree to the RUVO’s Membership <Policy page="terms-and-conditions" title="Terms & Conditions" />, We
        will process your personal data in accordance with the RUVO’s <Policy page="privacy-policy" title="Privacy Policy" />
      </AppText>
      <View style={styles.price}>
        <AppText font="demi" size={16}>
          Membership{' '}
          <Span font="reg" color={GREY}>
            (2 years)
          </Span>
        </AppText>
        <AppText font="demi" size={18}>
          {' '}
          ₹{price}
        </AppText>
      </View>
    </Foot>
  );
}

export const MemberFoot = (button: ButtonProps) => (
  <Foot {...button}>
    <AppText size={12} line={18} color={GREY}>
      You have agreed to the RUVO’s Membership Terms & Conditions, we will process your personal data in accordance with the RUVO’s Privacy Policy
    </AppText>
  </Foot>
);

const styles = StyleSheet.create({
  foot: { gap: 12, paddingTop: 12, paddingBottom: 16, paddingHorizontal: getDynamicWidth(20), borderTopWidth: 1, borderTopColor: MIST },
  button: { width: '100%', marginBottom: 0 },
  link: { textDecorationLine: 'underline' },
  price: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});
