import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, type ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { FieldScroll, OnKeyboard } from '@/platform/keyboard';
import { LINE } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

const GUTTER = responsiveWidth(5);
/** Space for the error text below a field. */
const ERROR_SPACE = 40;

type FormPageProps = {
  header?: ReactNode;
  /** Stays visible, at the bottom of the page or on top of the keyboard. */
  footer?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  scrollRef?: Ref<ScrollView>;
  children: ReactNode;
};

/** A whole screen or modal of form fields. It scrolls, respects the safe area, and keeps the focused field above the keyboard. */
export function FormPage({ header, footer, contentStyle, scrollRef, children }: FormPageProps) {
  const { bottom } = useSafeAreaInsets();
  const [footerHeight, setFooterHeight] = useState(0);
  return (
    <SafeAreaView style={styles.page}>
      {header}
      <FieldScroll ref={scrollRef} clearance={footerHeight + ERROR_SPACE} contentContainerStyle={[styles.content, contentStyle]}>
        {children}
      </FieldScroll>
      {!!footer && (
        <OnKeyboard restsAt={bottom} style={styles.footer} onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}>
          {footer}
        </OnKeyboard>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { gap: responsiveWidth(4), padding: GUTTER },
  footer: { paddingHorizontal: GUTTER, paddingVertical: responsiveWidth(3), borderTopWidth: 1, borderTopColor: LINE, backgroundColor: 'white' },
});
