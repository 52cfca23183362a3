import { showDialog } from '@/platform/dialog';

type Action = () => void;

/** A question with two buttons. Nothing else closes it. */
export function basicCallToActionAlert(title: string, message: string, firstText: string, secondText: string, onFirst?: Action, onSecond?: Action) {
  showDialog(title, message, [
    { text: firstText, onPress: onFirst, isCancel: true },
    { text: secondText, onPress: onSecond },
  ]);
}

export function basicCallToActionAlertSingle(title: string, message: string, buttonText: string, onPress?: Action) {
  showDialog(title, message, [{ text: buttonText, onPress, isCancel: true }]);
}

/** A notice whose button does nothing but close it. */
export function showDisplayAlert(title: string, message: string, buttonText: string, cancelable = false) {
  showDialog(title, message, [{ text: buttonText, isCancel: true }], cancelable);
}
