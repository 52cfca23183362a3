import { Pressable, StyleSheet, Text } from 'react-native';
import { constants } from '@/config/constants';
import { LINE } from '@/utils/colors';
import { FramedField, type FieldProps } from './FramedField';

type ValueableInputBoxProps = Omit<FieldProps, 'errorText' | 'testID'> & { clickableText?: boolean; clickableTextTitle?: string };

/** Not in use. A text field with its title in capitals, a border that is always grey, and a button at its end. */
export function ValueableInputBox({ clickableText, clickableTextTitle, title, ...props }: ValueableInputBoxProps) {
  return (
    <FramedField
      {...props}
      title={title?.toUpperCase()}
      borderColor={() => LINE}
      overlay={
        clickableText && (
          <Pressable role="button" onPress={props.secondOnPress} hitSlop={12}>
            <Text style={styles.action}>{clickableTextTitle}</Text>
          </Pressable>
        )
      }
    />
  );
}

const styles = StyleSheet.create({ action: { fontFamily: 'demi', fontSize: 14, color: constants.themeColor } });
