import { Alert } from 'react-native';

export type DialogButton = { text: string; onPress?: () => void; isCancel?: boolean };

/** The system's own dialog, above everything. Unless it is `cancelable`, only its buttons close it. */
export function showDialog(title: string, message: string, buttons: DialogButton[], cancelable = false): void {
  Alert.alert(
    title,
    message,
    buttons.map(({ text, onPress, isCancel }) => ({ text, onPress, style: isCancel ? ('cancel' as const) : ('default' as const) })),
    { cancelable },
  );
}
