export type DialogButton = {
  text: string;
  onPress?: () => void;
  /** Changes nothing, such as "Cancel", "No" or "Wait". */
  isCancel?: boolean;
};

/** The button that counts as pressed if a dialog closes in any other way. Undefined if each button does something. */
export const harmlessButton = (buttons: DialogButton[]): DialogButton | undefined =>
  buttons.find(({ isCancel }) => isCancel) ?? buttons.find(({ onPress }) => !onPress);
