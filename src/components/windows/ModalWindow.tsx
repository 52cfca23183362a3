import { createContext, Suspense, use, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context';
import { ModalHost } from '@/platform/ModalHost';
import { LEAVING_MS, PAUSE_MS } from '@/platform/modalTraits';
import { height, width } from '@/utils/sizing';
import { ToastLayer } from '../alerts/ToastLayer';
import { useScreenFocus } from '../useScreenFocus';
import { createModalQueue, type Stage, type ModalQueue } from './modalQueue';

export type ModalWindowProps = {
  visible: boolean;
  /** The name for screen readers, usually the title. */
  label: string;
  /** Called when the shopper goes back. */
  onClose: () => void;
  /** Opens on top of the modal that is open, instead of waiting for it. For alerts, and for what `showAtRoot` shows. */
  isUrgent?: boolean;
  animationType?: 'fade' | 'slide' | 'none';
  /** The colour behind the content, across the whole window. */
  backdropColor?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What a modal is rendered in: the app itself, or another modal. */
const Parent = createContext({ queue: createModalQueue(PAUSE_MS), isOpen: true, isModal: false });

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

function useStage(queue: ModalQueue, isWanted: boolean, isUrgent: boolean, leavingMs: number): Stage {
  const [stage, setStage] = useState<Stage>('away');
  // A modal that is unmounted can't fade out, so the next one needn't wait. This clean-up runs before the one below, which reads the value.
  const fadeMs = useRef(0);
  useLayoutEffect(() => {
    fadeMs.current = leavingMs;
    return () => void (fadeMs.current = 0);
  }, [leavingMs]);
  useLayoutEffect(() => {
    if (!isWanted) return;
    const leave = queue.join({ isUrgent, onStage: setStage });
    const end = () => leave(fadeMs.current);
    return end;
  }, [queue, isWanted, isUrgent]);
  return stage;
}

/** The content of a modal, with a safe area and a layer for toasts of its own. */
function ModalContent({ visible, backdropColor = 'transparent', style, children }: ModalWindowProps) {
  const [queue] = useState(() => createModalQueue(0));
  const insets = use(SafeAreaInsetsContext) ?? NO_INSETS;
  return (
    <Parent value={{ queue, isOpen: visible, isModal: true }}>
      <SafeAreaProvider initialMetrics={{ insets, frame: { x: 0, y: 0, width, height } }}>
        <View style={[{ flex: 1, backgroundColor: backdropColor }, style]}>
          {/* While lazy content loads, the modal must stay mounted, or another modal would open in between. */}
          <Suspense>{children}</Suspense>
          <ToastLayer active={visible} />
        </View>
      </SafeAreaProvider>
    </Parent>
  );
}

/**
 * A modal above the screens. Only one is shown at a time, and the next one waits; to show one on top of another, render
 * it inside the other. While another screen covers its own, the modal is unmounted: keep state that must survive that in
 * the component that renders the modal.
 */
export function ModalWindow(props: ModalWindowProps) {
  const { visible, label, onClose, isUrgent = false, animationType = 'fade' } = props;
  const parent = use(Parent);
  const isSeen = useScreenFocus();
  const stage = useStage(parent.queue, visible && isSeen && parent.isOpen, isUrgent, animationType === 'none' ? 0 : LEAVING_MS);
  if (stage === 'away') return null;

  const isShown = stage === 'shown';
  return (
    <ModalHost
      visible={isShown}
      label={label}
      animationType={animationType}
      isOnTop={isUrgent || parent.isModal}
      onClose={() => isShown && onClose()}>
      <ModalContent {...props} visible={isShown} />
    </ModalHost>
  );
}
