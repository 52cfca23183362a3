import { AccessibilityInfo, Modal } from 'react-native';
import type { ModalHostProps } from './modalTraits';

/** Android lays each new modal over the ones that are open. */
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
