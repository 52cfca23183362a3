/*
 * Shows the sign-in sheet in its different modes, and its smaller parts by themselves. `Opened`
 * plays the role of the calling screen: a button mounts the sheet, and each way out of it unmounts
 * it and names itself in a toast. The parts that need a parent to hold their value, such as the
 * code field and the resend button, get one from `Stateful`.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { GenericButton } from '@/components/buttons';
import { Indicator } from '@/features/signin/Indicator';
import { LoginScreenNew } from '@/features/signin/LoginScreenNew';
import type { LoginScreenProps } from '@/features/signin/loginView';
import { OfferTags } from '@/features/signin/OfferTags';
import { OtpComp } from '@/features/signin/OtpComp';
import { ResendButton } from '@/features/signin/ResendButton';
import { Sample } from '@/features/signin/Sample';
import { SigninBonusComp } from '@/features/signin/SigninBonusComp';
import { siginFromGoogle, SocialComp } from '@/features/signin/SocialComp';
import { TermsAndConditions } from '@/features/signin/TermsAndConditions';
import { INK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { Stateful, type Stories } from '../story';

const Inset = ({ children }: { children: ReactNode }) => <View style={{ paddingHorizontal: 20 }}>{children}</View>;

/** Opens the sign-in over the page, as a screen does that needs a login. */
function Opened({ title, ...props }: LoginScreenProps & { title: string }) {
  // The sheet is mounted only while this is true, so each opening starts it with fresh state.
  const [isOpen, setOpen] = useState(false);
  // Makes one handler per way out. Login, closing and skipping all have to pass through here,
  // since nothing else sets `isOpen` back to false.
  const leave = (word: string) => () => {
    setOpen(false);
    showAlert(word, true);
  };
  // `title` is taken out for the button and does not reach the sheet. The three handlers come
  // after the spread props, so a story can't replace them and leave the sheet open.
  return (
    <Inset>
      <GenericButton title={title} textColor="white" backgroundColor={INK} borderRadius={6} onPress={() => setOpen(true)} />
      {isOpen && <LoginScreenNew {...props} onLoggedIn={leave('Signed in')} onModalClose={leave('Closed')} onSkip={leave('Skipped')} />}
    </Inset>
  );
}

/**
 * The code stays editable, because `Stateful` keeps each change. The error is fixed by the story
 * and remains while the code is edited.
 */
const password = (initial: string, error?: string) => (
  <Inset>
    <Stateful initial={initial}>{(otp, change) => <OtpComp otp={otp} onChange={change} error={error} />}</Stateful>
  </Inset>
);

/**
 * Resending stores the current time as the new `sentAt`, which starts the wait again. The loading
 * variant passes 0, a moment long past, so that no wait is left and only the loading state shows.
 */
export const signin: Stories = {
  LoginScreenNew: {
    'over a product': <Opened title="Write a review" bottomSheetMode subtitle="Login/Sign up to add a review" customEvent="ReviewLogin" />,
    'on the way to the checkout': <Opened title="Checkout" bottomSheetMode checkoutMode disableCartRefresh customEvent="CheckoutLogin" />,
    'over a game that was won': <Opened title="Win" gameMode couponData={{ title: '20% off', desc: 'On your first pair of earrings' }} />,
  },
  OtpComp: {
    'half filled': password('482'),
    refused: password('482913', 'Incorrect or expired OTP. Please try again.'),
  },
  ResendButton: {
    'half a minute to wait': (
      <Inset>
        <Stateful initial={Date.now()}>{(sentAt, change) => <ResendButton sentAt={sentAt} onResend={() => change(Date.now())} />}</Stateful>
      </Inset>
    ),
    'on its way': (
      <Inset>
        <ResendButton sentAt={0} loading />
      </Inset>
    ),
  },
  'What an account brings': {
    OfferTags: (
      <Inset>
        <OfferTags />
      </Inset>
    ),
    SigninBonusComp: (
      <Inset>
        <SigninBonusComp />
      </Inset>
    ),
  },
  Indicator: {
    'the second of four': (
      <View style={{ padding: 20, backgroundColor: INK }}>
        <Indicator itemCount={4} currentIndex={1} indicatorActiveColor="white" />
      </View>
    ),
  },
  Sample: { 'renders nothing': <Sample /> },
  SocialComp: { 'in no sign-in yet': <SocialComp onPress={siginFromGoogle} /> },
  TermsAndConditions: { 'at the foot of each sign-in': <TermsAndConditions /> },
};
