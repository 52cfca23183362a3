import { startTransition, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '@/components/alerts';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { FieldScroll } from '@/platform/keyboard';
import { afterPaint } from '@/utils/afterPaint';
import { responsiveHeight } from '@/utils/sizing';
import { usePage, usePageState } from './page';
import { reportDepth } from './reports';
import { JumpContext, scroller } from './scroller';
import { Announcements } from './sections/Extras';
import { getSectionOrder } from './sections/order';
import { SECTIONS } from './sections/table';

/** Kept for each section that is not drawn yet, so that a fling does not run into an end. */
const ROOM_AHEAD = responsiveHeight(30);

type FrameProps = { name: string; hold: (key: string, view: View | null) => void };

function Frame({ name, hold }: FrameProps) {
  const { Section, when } = SECTIONS[name];
  const isShown = usePageState((state) => when?.(state) ?? true);
  if (!isShown) return null;
  return (
    <View ref={(view) => hold(name, view)} collapsable={false} testID={`product_section_${name}`}>
      <ErrorBoundary>
        <Section />
      </ErrorBoundary>
    </View>
  );
}

/** The sections in their order. The first is drawn at once, the others one by one between frames as they come near. */
export function PageScroll({ footer }: { footer: ReactNode }) {
  const page = usePage();
  const [keys] = useState(() => getSectionOrder(page.get(), getCurrentRemoteConfig()).filter((key) => Object.hasOwn(SECTIONS, key)));
  const [rendered, setRendered] = useState(1);
  const [scroll] = useState(() =>
    scroller({
      render: (count, isUrgent) => (isUrgent ? setRendered(count) : startTransition(() => setRendered((now) => Math.max(now, count)))),
      keys,
      onDepth: (percent) => reportDepth(page.get(), percent),
    }),
  );

  useEffect(() => afterPaint(() => scroll.onRendered(rendered)), [scroll, rendered]);
  const sentTo = usePageState((state) => state.sentTo);
  useEffect(() => sentTo && scroll.jumpTo(sentTo.section), [scroll, sentTo]);

  return (
    <JumpContext value={scroll.jumpTo}>
      <FieldScroll
        ref={(view) => scroll.holdList(view)}
        testID="productPage_scroll_container"
        clearance={100}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scroll.onScroll(nativeEvent)}
        {...scroll.drags}
        contentContainerStyle={styles.content}>
        <View
          ref={(view) => scroll.holdContent(view)}
          collapsable={false}
          onLayout={({ nativeEvent }) => scroll.onRenderedHeight(nativeEvent.layout.height)}
          onStartShouldSetResponderCapture={scroll.letGo}>
          <Announcements />
          {keys.slice(0, rendered).map((key, index) => (
            <Frame key={`${key} ${index}`} name={key} hold={scroll.holdFrame} />
          ))}
        </View>
        <View style={{ height: (keys.length - rendered) * ROOM_AHEAD }} />
      </FieldScroll>
      {footer}
    </JumpContext>
  );
}

// The tab that warns of low stock stands on the page's last strip.
const styles = StyleSheet.create({ content: { paddingBottom: responsiveHeight(5) } });
