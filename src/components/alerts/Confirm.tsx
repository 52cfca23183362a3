import { CustomAlertComponent } from './CustomAlert';

type Answer = [title: string, onPress: () => void];

type ConfirmProps = { title: string; message?: string; yes: Answer; no?: Answer };

/** A question, or with `yes` alone a notice, over whatever is open. The caller renders it until a button is pressed. */
export const Confirm = ({ title, message, yes, no }: ConfirmProps) => (
  <CustomAlertComponent
    displayAlert
    alertTitleText={title}
    alertMessageText={message}
    displayPositiveButton
    positiveButtonText={yes[0]}
    onPressPositiveButton={yes[1]}
    displayNegativeButton={!!no}
    negativeButtonText={no?.[0]}
    onPressNegativeButton={no?.[1]}
  />
);
