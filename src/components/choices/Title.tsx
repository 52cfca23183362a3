/*
 * Renders a section heading in one of two looks: a plain row, or, with `forWallet`, a white
 * underlined row that starts with a picture. With `showCheck` a check box follows, and only that
 * box reacts to presses, not the whole row. The checked state belongs to the caller: a press
 * passes the opposite value to `useIt`, and the box changes when `defaultChecked` does.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CheckedBoxIcon, UncheckedBoxIcon } from '@/icons/features/checkBoxes';
import { getWalletXml } from '@/icons/library/walletsAndGifts';
import { Picture, type PictureSource } from '@/platform/Picture';
import { PAPER } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { SvgImage } from '../SvgImage';

type TitleProps = {
  /**
   * Also names the check box for screen readers and forms its test ID: "Gift" gives
   * `Gift_checkbox`. Rewording a heading therefore changes that ID.
   */
  title?: string;
  showCheck?: boolean;
  /**
   * Read at every render, not only at the first; undefined counts as unchecked.
   */
  defaultChecked?: boolean;
  /** Called with the opposite of `defaultChecked`. */
  useIt?: (checked: boolean) => void;
  /**
   * Without this, `icon` isn't shown either.
   */
  forWallet?: boolean;
  /** Shown instead of the wallet. */
  icon?: PictureSource;
};

/**
 * Shared by the custom picture and the drawn wallet, so the title starts at the same place with
 * both.
 */
const WALLET = responsiveWidth(8);

/** Not inside the component, as React Compiler would take `useIt` for a hook there. */
const toggle = ({ useIt: onSwitch, defaultChecked }: TitleProps) => onSwitch?.(!defaultChecked);

/** The heading of a section, with a check box if the section can be switched on and off. */
export function Title(props: TitleProps) {
  const { title = '', showCheck = false, defaultChecked, forWallet = false, icon } = props;
  const isChecked = defaultChecked === true;
  const Box = isChecked ? CheckedBoxIcon : UncheckedBoxIcon;
  return (
    <View style={forWallet ? styles.walletRow : styles.row}>
      {forWallet && (icon ? <Picture bare source={icon} style={styles.icon} /> : <SvgImage svg={getWalletXml()} width={WALLET} height={WALLET} />)}
      <Text style={[styles.title, forWallet ? styles.walletTitle : styles.plainTitle]}>{title}</Text>
      {showCheck && (
        <Pressable
          role="checkbox"
          aria-checked={isChecked}
          hitSlop={12}
          onPress={() => toggle(props)}
          style={({ pressed }) => [styles.box, !forWallet && styles.plainBox, pressed && styles.pressed]}
          {...testProps(`${title}_checkbox`)}
          accessibilityLabel={title}>
          <Box width={24} height={24} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * `plainBox` lines the box up with the title by margin, as the plain row doesn't centre its
 * children. Before scaling, the title's middle is at 20 + 17 / 2 = 28.5 and the box's at 16 + 24 /
 * 2 = 28. Change these values together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingLeft: getDynamicWidth(20), backgroundColor: PAPER },
  walletRow: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: responsiveWidth(1.25),
    borderBottomWidth: 1,
    borderBottomColor: PAPER,
    backgroundColor: 'white',
  },
  icon: { width: WALLET, height: WALLET },
  title: { flex: 1, fontFamily: 'demi', color: 'black' },
  plainTitle: {
    marginTop: getDynamicHeight(20),
    marginBottom: getDynamicHeight(10),
    fontSize: getDynamicHeight(14),
    lineHeight: getDynamicHeight(17),
  },
  walletTitle: { marginLeft: responsiveWidth(2.5), fontSize: getDynamicHeight(14) },
  box: { marginRight: getDynamicWidth(20) },
  plainBox: { marginTop: getDynamicHeight(16) },
  pressed: { opacity: 0.6 },
});
