/** Shared by the one-page claim forms and the modals that lead to them. */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GenericButton, type GenericButtonProps } from '@/components/buttons';
import { SimpleHeader } from '@/components/headers';
import { InputBox } from '@/components/inputs';
import { BottomSheet } from '@/components/windows';
import { FieldScroll } from '@/platform/keyboard';
import { INK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/**
 * The side gutter of these screens, which also pads the sheet's content and is the clearance given
 * to its scroller.
 */
export const GUTTER = responsiveWidth(5);

/**
 * The caller's props are spread last, so they win over the three defaults. OutlinedButton depends
 * on this order.
 */
export const DarkButton = (props: GenericButtonProps) => <GenericButton textColor="white" backgroundColor={INK} borderRadius={6} {...props} />;

/**
 * Passing `buttonStyles` replaces the outline instead of adding to it, because the caller's props
 * come last here too.
 */
export const OutlinedButton = (props: GenericButtonProps) => (
  <DarkButton textColor={INK} backgroundColor="white" buttonStyles={styles.outlined} {...props} />
);

/**
 * The text stays with the caller, through `value` and `textChange`. The spread comes first, so the
 * appearance set here wins over it.
 */
export const IssueBox = (props: { testID?: string; value: string; textChange: (text: string) => void }) => (
  <InputBox {...props} multiline numberOfLines={8} placeholder="eg: Describe your issue with the product" inputStyle={styles.issue} />
);

type TitledSheetProps = { visible?: boolean; title: string; hideHeader?: boolean; onClose: () => void; children: ReactNode };

/** Not in use. */
export function TitledSheet({ visible = false, title, hideHeader, onClose, children }: TitledSheetProps) {
  // The title labels the sheet even when `hideHeader` removes the visible header.
  return (
    <BottomSheet visible={visible} label={title} onClose={onClose}>
      {!hideHeader && <SimpleHeader title={title} showClose close={onClose} />}
      <FieldScroll clearance={GUTTER} contentContainerStyle={styles.content}>
        {children}
      </FieldScroll>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  outlined: { borderWidth: 1, borderColor: INK },
  issue: { minHeight: responsiveWidth(30), paddingVertical: 10, textAlignVertical: 'top' },
  content: { gap: responsiveWidth(4), padding: GUTTER },
});
