import type { ReactNode } from 'react';
import { Modal, View, type StyleProp, type ViewStyle } from 'react-native';
import { ToastLayer } from '../alerts/ToastLayer';

type ModalWindowProps = {
  visible: boolean;
  /** Asked for by the system's back action. */
  onClose: () => void;
  animationType?: 'fade' | 'slide' | 'none';
  /** Behind the content, over the whole window. */
  backdropColor?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A window above the screens. Toasts show in it too. */
export function ModalWindow({ visible, onClose, animationType = 'fade', backdropColor = 'transparent', style, children }: ModalWindowProps) {
  return (
    <Modal visible={visible} transparent animationType={animationType} statusBarTranslucent navigationBarTranslucent onRequestClose={onClose}>
      <View style={[{ flex: 1, backgroundColor: backdropColor }, style]}>
        {children}
        <ToastLayer active={visible} />
      </View>
    </Modal>
  );
}
