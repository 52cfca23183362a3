/*
 * Renders a pressable row of icon, texts and a right end, which is a chevron, a spinner, a remove
 * button or nothing. The row and the remove button have handlers of their own, `onPress` and
 * `onRemove`. While loading, `PressableFace` takes no presses and the remove button isn't
 * rendered, so neither handler can be called from here.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { constants } from '@/config/constants';
import { CloseIcon } from '@/icons/CloseIcon';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { PAPER } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { SvgImage } from '../SvgImage';
import { ButtonSpinner, PressableFace } from './PressableFace';

type SupportButtonProps = {
  /** An SVG document, or a function that renders the icon. */
  icon?: string | (() => ReactNode) | null;
  /**
   * Also serves as the test id, so a change of the wording changes the id that tests look for.
   */
  title?: string;
  /**
   * Without it `greenSubText` isn't shown either, and the title gets margins above and below
   * instead.
   */
  subTitle?: string;
  subTextColor?: string;
  /** Follows the subtitle. */
  greenSubText?: string;
  onPress?: () => void;
  loading?: boolean;
  backgroundColor?: string;
  textColor?: string;
  /**
   * Comes last, so it can override `backgroundColor` too.
   */
  customStyle?: StyleProp<ViewStyle>;
  /** Shows a remove button instead of the chevron. */
  active?: boolean;
  hideRightIcon?: boolean;
  onRemove?: () => void;
};

/**
 * The size of an icon given as an SVG document; a function sets the size of its own. Worked out
 * once, when the module loads.
 */
const ICON = getDynamicHeight(26);

/** A full-width row that opens or does something. */
export function SupportButton({
  icon,
  title = '',
  subTitle = '',
  subTextColor = 'black',
  greenSubText = '',
  onPress,
  loading = false,
  backgroundColor = 'white',
  textColor = 'black',
  customStyle,
  active = false,
  hideRightIcon = false,
  onRemove,
}: SupportButtonProps) {
  // The first match wins: `hideRightIcon` leaves out even the spinner and the remove button, and
  // `loading` comes before `active`. A row that is both `active` and `loading` therefore shows the
  // spinner.
  const rightEnd = () => {
    if (hideRightIcon) return null;
    if (loading) return <ButtonSpinner color={textColor} marginLeft={0} />;
    if (active) {
      return (
        <Pressable
          role="button"
          accessibilityLabel={`Remove ${title}`}
          hitSlop={12}
          onPress={onRemove}
          style={({ pressed }) => [styles.remove, pressed && styles.pressed]}>
          <CloseIcon clr="white" size={getDynamicWidth(16)} />
        </Pressable>
      );
    }
    return <ChevronDownIcon clr={textColor} style={styles.chevron} />;
  };
  return (
    <PressableFace
      onPress={onPress}
      busy={loading}
      holdsButton={active}
      testID={title}
      label={title}
      pressedLook="dim"
      style={[styles.row, { backgroundColor }, customStyle]}>
      {typeof icon === 'function' ? icon() : !!icon && <SvgImage svg={icon} width={ICON} height={ICON} />}
      <View style={[styles.texts, !!icon && styles.besideIcon, !subTitle && styles.titleAlone]}>
        <Text style={[styles.title, { color: textColor }]}>{title}</Text>
        {!!subTitle && (
          <Text style={[styles.subTitle, { color: subTextColor }]}>
            {subTitle} <Text style={styles.green}>{greenSubText}</Text>
          </Text>
        )}
      </View>
      {rightEnd()}
    </PressableFace>
  );
}

/**
 * The down chevron, turned clockwise by 270 degrees, points to the right. `texts` takes up the
 * free width, which keeps the right end at the edge of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    marginVertical: responsiveWidth(1.25),
    paddingVertical: responsiveWidth(2.5),
    paddingHorizontal: responsiveWidth(5),
    borderBottomWidth: 2,
    borderBottomColor: PAPER,
  },
  texts: { flex: 1 },
  besideIcon: { marginHorizontal: responsiveWidth(5) },
  titleAlone: { marginVertical: responsiveWidth(2.5) },
  title: { fontFamily: 'demi', fontSize: getDynamicWidth(14) },
  subTitle: { marginTop: responsiveWidth(1.25), fontFamily: 'reg', fontSize: getDynamicWidth(12) },
  green: { fontFamily: 'demi', color: constants.statusGreen },
  chevron: { transform: [{ rotate: '270deg' }] },
  remove: { padding: 3, borderRadius: 100, backgroundColor: 'black' },
  pressed: { opacity: 0.6 },
});
