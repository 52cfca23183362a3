import { showDialog } from '@/platform/dialog';

type Action = () => void;

/** A question with two buttons. The first one must change nothing: it counts as pressed if the question closes in any other way. */
export function basicCallToActionAlert(title: string, message: string, firstText: string, secondText: string, onFirst?: Action, onSecond?: Action) {
  showDialog(title, message, [
    { text: firstText, onPress: onFirst, isCancel: true },
    { text: secondText, onPress: onSecond },
  ]);
}

/** A notice with one button. If that does something, the notice stays until it is pressed. */
export function basicCallToActionAlertSingle(title: string, message: string, buttonText: string, onPress?: Action) {
  showDialog(title, message, [{ text: buttonText, onPress }]);
}

/** A notice whose button does nothing but close it. Resolves when it is closed. */
export function showDisplayAlert(title: string, message: string, buttonText: string, cancelable = false): Promise<void> {
  return new Promise((close) => showDialog(title, message, [{ text: buttonText, onPress: close, isCancel: true }], cancelable));
}
