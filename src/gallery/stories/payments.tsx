/*
 * Shows the payment list, the payment sheet and the screens seen while a payment is under way.
 * Bank and wallet entries are built once and shared, and the stories differ mainly in which
 * gateways are switched on. Paying only raises a toast that names the option.
 */
import { useState } from 'react';
import { settings } from '@/config/settings';
import { AllBanksModal, InAppPaymentModal, PaymentFailed, PaymentGateways, usePaymentChoice, type FullList } from '@/features/payments';
import type { PaymentGatewaysProps } from '@/features/payments/list/PaymentGateways';
import { StandInSheet } from '@/features/payments/standIn/StandInSheet';
import { UpiTimerModal } from '@/features/payments/UpiTimerModal';
import { showAlert } from '@/utils/toast';
import { opened, Shopper, type Stories } from '../story';

/**
 * The key serves as both the code and the file name of the logo: SBIN gives logos/SBIN.svg under
 * the base URL. Every code but HDFC gets an empty offer.
 */
const entries = (names: Record<string, string>) =>
  Object.entries(names).map(([code, title]) => ({
    code,
    title,
    logo: `${settings.baseUrl}logos/${code}.svg`,
    offer: code === 'HDFC' ? 'No convenience fee' : '',
  }));

/**
 * The order matters, because the suggested banks are the first two of this list.
 */
const banks = entries({
  SBIN: 'State Bank of India',
  HDFC: 'HDFC Bank',
  ICIC: 'ICICI Bank',
  UTIB: 'Axis Bank',
  KKBK: 'Kotak Mahindra Bank',
  YESB: 'Yes Bank',
});

/**
 * slice(0, 2) picks SBIN and HDFC, so one suggested bank has an offer and the other has none.
 */
const bankConfig = {
  offers: { upiOffer: 'The quickest way to pay', cardOffer: 'All major cards' },
  upiSpecificOffer: { offer: 'No extra charge with any UPI app' },
  netbanking: banks,
  suggestedBanks: banks.slice(0, 2),
  wallet: entries({ amazonpay: 'Amazon Pay', mobikwik: 'MobiKwik', freecharge: 'Freecharge' }),
  paylater: entries({ lazypay: 'LazyPay' }),
};

/**
 * Spread into both gateway sets, so a flag added here reaches every list.
 */
const always = { cod: true, phonepay: true, simpl_paylater: true };
const razorpay = { ...always, razorpay_upi: true, razorpay_cards: true, razorpay_netbanking: true, razorpay_wallets: true, razorpay_paylater: true };

/**
 * A null option reads "Pays with nothing chosen".
 */
const toast = (option: string | null) => showAlert(`Pays with ${option ?? 'nothing chosen'}`, true);

function List(props: Partial<PaymentGatewaysProps>) {
  // The list and the bank modal get the same choice object, so an option picked in one is known to
  // the other.
  const shared = { choice: usePaymentChoice(), bankConfig, onPay: toast };
  // Holds which full list is open; null closes the modal.
  const [kind, setKind] = useState<FullList | null>(null);
  // onShowAll comes after the spread props, so a story can't replace it and cut the list off from
  // the modal.
  return (
    <Shopper>
      <PaymentGateways {...shared} {...props} onShowAll={setKind} />
      <AllBanksModal {...shared} kind={kind} onClose={() => setKind(null)} footer={null} />
    </Shopper>
  );
}

/**
 * In the Cashfree story cod stays switched on while codDisabled gives a reason against it; the two
 * are separate signals. The countdown ends 300,000 ms, or five minutes, after its callback runs.
 */
export const payments: Stories = {
  PaymentGateways: {
    'the Razorpay set': <List activeGateways={razorpay} isSimplEligible />,
    'the Cashfree set, too dear for cash': (
      <List activeGateways={{ ...always, cashfree: true }} codDisabled codDisabledReason="COD not available for orders above 15k" />
    ),
  },
  InAppPaymentModal: {
    'for the wallet': opened('Open the payment sheet', (close) => (
      <Shopper>
        <InAppPaymentModal
          visible
          amount={2500}
          enabledGateways={razorpay}
          bankConfig={bankConfig}
          onClose={close}
          handlePayNow={({ option }) => toast(option)}
        />
      </Shopper>
    )),
  },
  'While paying': {
    'a UPI app has the payment': opened('Open the countdown', (close) => <UpiTimerModal closeTime={Date.now() + 300_000} onCancel={close} />),
    'in place of a gateway': opened('Open the stand-in', (close) => <StandInSheet gateway="Razorpay" amount={6476} onChoose={close} />),
    'it failed': opened('Open the failure', (close) => <PaymentFailed onCancel={close} onRetry={close} />),
  },
};
