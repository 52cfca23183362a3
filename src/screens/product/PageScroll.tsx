/*
 * Renders the sections of a product page step by step and connects them with the scroller.
 * `rendered` counts how many of the ordered keys are mounted. After each paint the scroller learns
 * that count and can ask for more through `render`, which closes the loop. Jumps come from the
 * page's state or, through the context, from the sections themselves.
 */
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

/** The empty space for each section that isn't rendered yet, so that fast scrolling doesn't reach the end of the page. */
const SPACE_AHEAD = responsiveHeight(30);

type FrameProps = { name: string; setFrame: (key: string, view: View | null) => void };

/**
 * Expects a name that is in SECTIONS, which the filter in PageScroll ensures. A section without
 * `when` is shown. A hidden one renders nothing but still counts as rendered, so it doesn't hold
 * up the next.
 */
function Frame({ name, setFrame }: FrameProps) {
  const { Section, when } = SECTIONS[name];
  const isShown = usePageState((state) => when?.(state) ?? true);
  if (!isShown) return null;
  return (
    <View ref={(view) => setFrame(name, view)} collapsable={false} testID={`product_section_${name}`}>
      <ErrorBoundary>
        <Section />
      </ErrorBoundary>
    </View>
  );
}

/** The page's sections in order. The first is rendered at once, the others one by one in the background as the shopper comes near. */
export function PageScroll({ footer }: { footer: ReactNode }) {
  const page = usePage();
  // The order is fixed at mounting, so later changes of the page or the config don't shuffle
  // mounted sections. Names without an entry of their own in SECTIONS are dropped, as Frame would
  // break on them.
  const [keys] = useState(() => getSectionOrder(page.get(), getCurrentRemoteConfig()).filter((key) => Object.hasOwn(SECTIONS, key)));
  const [rendered, setRendered] = useState(1);
  const [scroll] = useState(() =>
    scroller({
      // An urgent count applies at once. A background one may finish late and must not unmount
      // anything: if 8 are rendered and a 3 arrives, 8 stay.
      render: (count, isUrgent) => (isUrgent ? setRendered(count) : startTransition(() => setRendered((now) => Math.max(now, count)))),
      keys,
      onDepth: (percent) => reportDepth(page.get(), percent),
    }),
  );

  // Waits for the paint, so that the next section isn't asked for before this one is on the
  // screen.
  useEffect(() => afterPaint(() => scroll.onRendered(rendered)), [scroll, rendered]);
  const jumpTarget = usePageState((state) => state.jumpTarget);
  useEffect(() => jumpTarget && scroll.jumpTo(jumpTarget.section), [scroll, jumpTarget]);

  // The spacer stands outside the measured view, so onRenderedHeight gets only the height of real
  // content. With 10 keys and 4 rendered it is 6 times SPACE_AHEAD high, and it shrinks to 0 at
  // the end.
  return (
    <JumpContext value={scroll.jumpTo}>
      <FieldScroll
        ref={(view) => scroll.setList(view)}
        testID="productPage_scroll_container"
        clearance={100}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scroll.onScroll(nativeEvent)}
        {...scroll.drags}
        contentContainerStyle={styles.content}>
        <View
          ref={(view) => scroll.setContent(view)}
          collapsable={false}
          onLayout={({ nativeEvent }) => scroll.onRenderedHeight(nativeEvent.layout.height)}
          onStartShouldSetResponderCapture={scroll.stopFollowing}>
          <Announcements />
          {keys.slice(0, rendered).map((key, index) => (
            <Frame key={`${key} ${index}`} name={key} setFrame={scroll.setFrame} />
          ))}
        </View>
        <View style={{ height: (keys.length - rendered) * SPACE_AHEAD }} />
      </FieldScroll>
      {footer}
    </JumpContext>
  );
}

// Leaves space for the low-stock label, which covers the end of the page.
const styles = StyleSheet.create({ content: { paddingBottom: responsiveHeight(5) } });
