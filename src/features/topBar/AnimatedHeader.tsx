import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { FadeInView } from '@/platform/FadeInView';
import type { SearchHeaderConfig } from '@/utils/pageContent';

/** A number from 0 to 1 that may follow the page's scrolling. */
export type Opacity = number | Animated.AnimatedInterpolation<number>;

type AnimatedHeaderProps = { opacity: Opacity; dynamicConfig?: SearchHeaderConfig | null; children: ReactNode };

/** A white bar. The page's own picture or gradient covers it with the given `opacity`. */
export function AnimatedHeader({ opacity, dynamicConfig, children }: AnimatedHeaderProps) {
  // A background that is loaded after the bar fades in. One that is there from the start is shown at once.
  const [fadeMs] = useState(dynamicConfig ? 0 : 250);
  return (
    <View style={styles.header}>
      {dynamicConfig && (
        <Animated.View style={[styles.background, { opacity }]}>
          <FadeInView duration={fadeMs} style={styles.fill}>
            <BackgroundWrapper imageSource={dynamicConfig.backgroundImage} gradientColors={dynamicConfig.gradient} style={styles.fill} />
          </FadeInView>
        </Animated.View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the page, as the cart's reminder hangs below the bar.
  header: { zIndex: 1, borderBottomWidth: 1, borderBottomColor: '#F3EEED', backgroundColor: 'white' },
  // Also covers the border line, which appears when this background fades out.
  background: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -1 },
  fill: { flex: 1 },
});
