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
  /** As the server wrote it. */
  fragment?: string | null;
  /** What a screen reader calls it. */
  title: string;
  /** The part of its height that shows, from the top. */
  share?: number;
  isGrey?: boolean;
};

/** The server's HTML, as high as its content. Deep under other screens the page is let go, and only its box stays. */
export function HtmlBox({ fragment, title, share = 1, isGrey = false }: HtmlBoxProps) {
  const isNear = useScreenNear();
  const [height, setHeight] = useState(responsiveWidth(20));
  const hear = (message: string) => {
    const link = linkIn(message);
    if (link) links.open(link).catch((error: unknown) => showAlert(messageOf(error)));
    else setHeight((last) => heightAfter(message, last));
  };
  const ground = isGrey ? PAPER : '#FFFFFF';
  return (
    <View style={[styles.box, { height: Math.max(1, height * share), backgroundColor: ground }]}>
      {isNear && <HtmlFrame html={parseHtml(fragment, isGrey)} title={title} height={height} onMessage={hear} />}
      {share < 1 && <LinearGradient colors={[`${ground}00`, ground]} style={styles.fade} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 20, pointerEvents: 'none' },
});
