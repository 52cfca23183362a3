/*
 * Shows a web page in a square area inside the shared dialog, and mounts neither of them until the
 * caller asks for it to be visible.
 */
import { View } from 'react-native';
import { WebPage } from '@/platform/WebPage';
import { Dialog, PANEL_WIDTH } from './Dialog';

export function CareTipModal({ modalVisible, careUrl, close }: { modalVisible: boolean; careUrl: string; close: () => void }) {
  if (!modalVisible) return null;
  return (
    <Dialog visible label="Care tip" animationType="slide" backdropID="care_tip_modal_overlay" onClose={close}>
      <View style={{ height: PANEL_WIDTH }}>
        <WebPage url={careUrl} />
      </View>
    </Dialog>
  );
}
