import type { ReactNode } from 'react';
import { Modal } from 'react-native';

/** A window over everything that is open. The back button does nothing in it. */
export function AlertWindow({ children }: { children: ReactNode }) {
  return (
    <Modal visible transparent animationType="fade" statusBarTranslucent navigationBarTranslucent onRequestClose={() => {}}>
      {children}
    </Modal>
  );
}
