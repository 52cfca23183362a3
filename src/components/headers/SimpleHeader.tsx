/*
 * Lays out a back button, a title with an optional subtitle, and a close button in one row. It
 * holds no state and does no navigation: both buttons call what the caller passes in, and either
 * can be left out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { constants } from '@/config/constants';
import { CloseIcon } from '@/icons/CloseIcon';
import { BackArrowIcon } from '@/icons/features/navigation';
import { INK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { HeaderButton } from './HeaderButton';

type SimpleHeaderProps = {
  /** A text, or several pieces of text with styles of their own. */
  title?: ReactNode;
  /**
   * Null and an empty string draw nothing.
   */
  subtitle?: string | null;
  /**
   * A style for the title's text, applied after the default one and so able to override it.
   */
  titleProps?: StyleProp<TextStyle>;
  showBack?: boolean;
  /**
   * The handler of the Back button; `close` is that of the Close button.
   */
  onPress?: () => void;
  showClose?: boolean;
  close?: () => void;
  /**
   * Colours the Close button only. The Back button keeps the grey of the constants.
   */
  closeBg?: string;
  backgroundColor?: string;
};

/**
 * The buttons are squares of this plus 12: a value of 24 gives sides of 36.
 */
const ICON = responsiveWidth(6);

/** The title row of sheets. */
export function SimpleHeader(props: SimpleHeaderProps) {
  const { title, subtitle, titleProps, showBack, onPress, showClose, close, closeBg = constants.greyBackground, backgroundColor } = props;
  // An empty array is truthy, so its length is checked; otherwise it would leave an empty heading
  // for screen readers.
  const hasTitle = Array.isArray(title) ? title.length > 0 : !!title;
  return (
    <View style={[styles.row, { backgroundColor }]}>
      {showBack && (
        <HeaderButton label="Back" onPress={onPress} hitSlop={5} style={[styles.button, { backgroundColor: constants.greyBackground }]}>
          <BackArrowIcon clr={INK} size={15} />
        </HeaderButton>
      )}
      <View style={[styles.titles, showBack && styles.besideBack]}>
        {hasTitle && (
          <Text role="heading" aria-level={1} style={[styles.title, titleProps]}>
            {title}
          </Text>
        )}
        {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
      </View>
      {showClose && (
        <HeaderButton label="Close" onPress={close} hitSlop={5} style={[styles.button, { backgroundColor: closeBg }]}>
          <CloseIcon clr={INK} />
        </HeaderButton>
      )}
    </View>
  );
}

/**
 * The titles take the free width, which keeps Close at the right edge. Their left margin applies
 * only beside a Back button. `maxHeight` caps the row, so a long title can't make it grow without
 * limit.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    maxHeight: responsiveHeight(10),
    paddingHorizontal: getDynamicWidth(20),
    paddingTop: responsiveWidth(5),
    zIndex: 1,
  },
  button: {
    width: ICON + 12,
    height: ICON + 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
  },
  titles: { flex: 1 },
  besideBack: { marginLeft: responsiveWidth(5) },
  title: { fontFamily: 'demi', fontSize: getDynamicHeight(20), lineHeight: getDynamicHeight(24), color: INK },
  subtitle: { marginLeft: getDynamicWidth(16), fontFamily: 'reg', color: INK },
});
