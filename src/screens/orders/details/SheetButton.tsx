/*
 * Gives the shared button two looks: filled with white text, or outlined with coloured text and
 * border on white.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { GenericButton } from '@/components/buttons/GenericButton';
import { LINE, PINK } from '@/utils/colors';

type SheetButtonProps = {
  title: string;
  color?: string;
  isOutlined?: boolean;
  disabled?: boolean;
  loading?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/**
 * The handler is called without the press event, so a function with optional parameters can be
 * passed in.
 */
export function SheetButton({ color = PINK, isOutlined = false, style, onPress, ...button }: SheetButtonProps) {
  // Text, border and fill take their colour from this value, so disabling overrides a custom
  // colour in both looks.
  const paint = button.disabled ? LINE : color;
  return (
    <GenericButton
      {...button}
      onPress={() => onPress()}
      textColor={isOutlined ? paint : 'white'}
      backgroundColor={isOutlined ? 'white' : paint}
      borderRadius={8}
      buttonStyles={{ borderWidth: 1, borderColor: paint }}
      customTextStyles={styles.title}
      customStyles={style}
    />
  );
}

const styles = StyleSheet.create({ title: { marginVertical: 14 } });
