import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, type ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { FieldScroll, OnKeyboard } from '@/platform/keyboard';
import { LINE } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

const GUTTER = responsiveWidth(5);
/** Under a field, for its error. */
const ERROR_ROOM = 40;

type FormPageProps = {
  header?: ReactNode;
  /** Stays in sight, at the foot of the page or on the keyboard. */
  footer?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  scrollRef?: Ref<ScrollView>;
  children: ReactNode;
};

/** A whole screen or modal of fields: it keeps the safe area, scrolls, and holds the field that is typed in clear of the keyboard. */
export function FormPage({ header, footer, contentStyle, scrollRef, children }: FormPageProps) {
  const { bottom } = useSafeAreaInsets();
  const [footerHeight, setFooterHeight] = useState(0);
  return (
    <SafeAreaView style={styles.page}>
      {header}
      <FieldScroll ref={scrollRef} clearance={footerHeight + ERROR_ROOM} contentContainerStyle={[styles.content, contentStyle]}>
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
