import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { messageOf } from '@/api/answers';
import { HtmlFrame } from '@/platform/HtmlFrame';
import { LinearGradient } from '@/platform/LinearGradient';
import { links } from '@/platform/links';
import { PAPER } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { useScreenNear } from '../useScreenFocus';
import { heightAfter, linkIn, parseHtml } from './htmlPage';

type HtmlBoxProps = {
  /** The server's HTML, without a page around it. */
  fragment?: string | null;
  /** The name for screen readers. */
  title: string;
  /** How much of the height is visible, from the top: 0.5 shows the upper half. */
  share?: number;
  isGrey?: boolean;
};

/** Shows the server's HTML, as high as its content. Two or more screens below the current one, only the empty box stays, to save memory. */
export function HtmlBox({ fragment, title, share = 1, isGrey = false }: HtmlBoxProps) {
  const isNear = useScreenNear();
  const [height, setHeight] = useState(responsiveWidth(20));
  const handleMessage = (message: string) => {
    const link = linkIn(message);
    if (link) links.open(link).catch((error: unknown) => showAlert(messageOf(error)));
    else setHeight((last) => heightAfter(message, last));
  };
  const background = isGrey ? PAPER : '#FFFFFF';
  return (
    <View style={[styles.box, { height: Math.max(1, height * share), backgroundColor: background }]}>
      {isNear && <HtmlFrame html={parseHtml(fragment, isGrey)} title={title} height={height} onMessage={handleMessage} />}
      {share < 1 && <LinearGradient colors={[`${background}00`, background]} style={styles.fade} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 20, pointerEvents: 'none' },
});
