import { AccessibilityInfo, Modal } from 'react-native';
import type { ModalHostProps } from './modalTraits';

/** Android shows each new modal on top of the open ones by itself. */
export function ModalHost({ visible, label, animationType, onClose, children }: ModalHostProps) {
  return (
    <Modal
      visible={visible}
      transparent
      animationType={animationType}
      statusBarTranslucent
      navigationBarTranslucent
      onShow={() => AccessibilityInfo.announceForAccessibility(label)}
      onRequestClose={onClose}>
      {children}
    </Modal>
  );
}
