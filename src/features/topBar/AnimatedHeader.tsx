import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { FadeInView } from '@/platform/FadeInView';
import type { SearchHeaderConfig } from '@/utils/pageContent';

/** A number from 0 to 1 that may follow the page's scrolling. */
export type Opacity = number | Animated.AnimatedInterpolation<number>;

type AnimatedHeaderProps = { opacity: Opacity; dynamicConfig?: SearchHeaderConfig | null; children: ReactNode };

/** White, with the page's own picture or gradient over it for as long as the opacity lasts. */
export function AnimatedHeader({ opacity, dynamicConfig, children }: AnimatedHeaderProps) {
  // A look that comes with the page fades in; a bar that is drawn anew has it at once.
  const [fadeMs] = useState(dynamicConfig ? 0 : 250);
  return (
    <View style={styles.header}>
      {dynamicConfig && (
        <Animated.View style={[styles.look, { opacity }]}>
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
  // Above the page, for what hangs down from the bar.
  header: { zIndex: 1, borderBottomWidth: 1, borderBottomColor: '#F3EEED', backgroundColor: 'white' },
  // Over the line too: it shows itself as the page moves under the bar.
  look: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -1 },
  fill: { flex: 1 },
});
