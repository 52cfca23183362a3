/*
 * Shows the ways in which the app speaks up: toasts, its own alert, system dialogs and the
 * fallback for a part that fails. Toasts and dialogs are raised by calls from an `Opener` button,
 * whereas `customActionAlert` returns an element, which `opened` shows until its `close` is
 * called. The sheet story nests these to check that a toast, an alert and a dialog appear above an
 * open sheet.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { basicCallToActionAlert, basicCallToActionAlertSingle, customActionAlert, ErrorBoundary } from '@/components/alerts';
import { BottomSheet } from '@/components/windows';
import { svgIcons } from '@/icons/registry';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { opened, Opener, type Stories } from '../story';

/**
 * The pattern cuts off whatever stands before the first `<svg`, line breaks included, since `[^]`
 * matches those too. Encoding is needed because a bare `#`, as in a colour, would end the data
 * address early.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  svgIcons
    .getRingSizerXml()
    .trim()
    .replace(/^[^]*?<svg/, '<svg'),
)}`;
const PRODUCTS = [
  { source: PICTURE, title: 'Silver Infinity Ring with a long name that needs a second line' },
  { source: '', title: 'Rose Gold Anklet', hideOos: true },
];

/**
 * Throws while React renders it, which is what an error boundary can catch. Calling it as a plain
 * function in the record below would instead throw while this module loads.
 */
const Broken = (): ReactNode => {
  throw new Error('A story that fails on purpose');
};

/**
 * The arguments of `customActionAlert` go by position. The second is true for the heart and the
 * third for the gift; then come title and text, and a flag with a label for each of two buttons.
 * The eleventh and twelfth are the handlers in the same order, so the stories with just the second
 * button pass undefined and then `close`. In the two-button system dialog, the undefined after the
 * labels likewise leaves the first handler out, and the callback after it shows the toast.
 */
export const alerts: Stories = {
  Toast: {
    success: <Opener title="Added" onPress={() => showAlert('Selected product successfully added to cart', true)} />,
    failure: <Opener title="Failed" onPress={() => showAlert('Oops! Something went wrong. Please try again')} />,
    'system message': <Opener title="Copied" onPress={() => showNativeAlert('Copied to clipboard')} />,
    'in a sheet': opened('Open a sheet', (close) => (
      <BottomSheet visible label="A sheet" onClose={close}>
        <View style={{ gap: 12, paddingVertical: 24 }}>
          <Opener title="Toast in the sheet" onPress={() => showAlert('Shown above the sheet', true)} />
          <Opener
            title="Toast and close"
            onPress={() => {
              // The toast is raised while the sheet is still open, and the sheet closes right
              // after it. In the opposite order the story would no longer show that a toast
              // survives the sheet it was raised from.
              showAlert('Outlives the sheet', true);
              close();
            }}
          />
          {opened('Alert over the sheet', (closeAlert) =>
            customActionAlert(
              true,
              false,
              false,
              'Are you sure?',
              'This lies above the sheet.',
              true,
              'Proceed',
              true,
              'Cancel',
              false,
              closeAlert,
              closeAlert,
            ),
          )}
          <Opener
            title="Dialog over the sheet"
            onPress={() => basicCallToActionAlertSingle('Out of stock', 'This piece comes back soon.', 'Close')}
          />
        </View>
      </BottomSheet>
    )),
  },
  customActionAlert: {
    question: opened('Ask', (close) =>
      customActionAlert(
        true,
        false,
        false,
        'Are you sure?',
        'Do you want to remove this address?',
        true,
        'Proceed',
        true,
        'Cancel',
        false,
        close,
        close,
      ),
    ),
    'with products': opened('Out of stock', (close) =>
      customActionAlert(
        true,
        false,
        false,
        'Out of stock',
        'Following items are out of stock!',
        false,
        '',
        true,
        'OK',
        true,
        undefined,
        close,
        true,
        PRODUCTS,
        true,
        close,
      ),
    ),
    heart: opened('With a heart', (close) =>
      customActionAlert(
        true,
        true,
        false,
        'Thank you',
        'Your review helps others choose.',
        false,
        '',
        true,
        'Ok',
        true,
        undefined,
        close,
        false,
        [],
        true,
        close,
      ),
    ),
    gift: opened('With a gift', (close) =>
      customActionAlert(true, false, true, 'A gift for you', 'Your free gift has been added to the cart.', true, 'Ok', false, '', false, close),
    ),
  },
  'System dialog': {
    'two buttons': (
      <Opener
        title="Leave?"
        onPress={() =>
          basicCallToActionAlert('Are you sure?', 'Are you sure you want to cancel the transaction?', 'No', 'Yes', undefined, () =>
            showAlert('Cancelled'),
          )
        }
      />
    ),
    'one button': (
      <Opener title="Update" onPress={() => basicCallToActionAlertSingle('App Update', 'Please update the app to continue.', 'Update')} />
    ),
  },
  ErrorBoundary: {
    'a part that fails': (
      <ErrorBoundary>
        <Broken />
      </ErrorBoundary>
    ),
    'a part that works': (
      <ErrorBoundary>
        <Text style={{ marginHorizontal: 16 }}>Drawn as usual</Text>
      </ErrorBoundary>
    ),
  },
};
