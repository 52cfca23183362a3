import { Alert, AppState } from 'react-native';
import { harmlessButton, type DialogButton } from './dialogButtons';

export type { DialogButton };

type Dialog = { title: string; message: string; buttons: DialogButton[]; cancelable: boolean };

/** The dialogs that have no answer yet, in the order of their requests. Only the first is shown. */
const unanswered: Dialog[] = [];
let isShown = false;

/** Right after the start the state can still be unknown. The app is in front then. */
const isAway = () => ['background', 'inactive'].includes(AppState.currentState);

function showFirst(): void {
  if (isShown || !unanswered.length || isAway()) return;
  const { title, message, buttons, cancelable } = unanswered[0];
  const answer = (button: DialogButton | undefined) => {
    isShown = false;
    // Closed without a button, and each button does something: the dialog opens again.
    if (button) unanswered.shift();
    button?.onPress?.();
    showFirst();
  };
  isShown = true;
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({
      text: button.text,
      onPress: () => answer(button),
      style: button.isCancel || buttons.length === 1 ? 'cancel' : 'default',
    })),
    { cancelable, onDismiss: () => answer(harmlessButton(buttons)) },
  );
}

// Without a screen the system would drop the dialog.
AppState.addEventListener('change', showFirst);

/**
 * The system's own dialog, above everything. Unless it is `cancelable`, only its buttons close it. Each dialog gets one answer, as
 * Android closes an open dialog when another one opens: so the next one waits for it, and for the app to be in front.
 */
export function showDialog(title: string, message: string, buttons: DialogButton[], cancelable = false): void {
  unanswered.push({ title, message, buttons, cancelable });
  showFirst();
}
