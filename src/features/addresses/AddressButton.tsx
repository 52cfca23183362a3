import { GenericButton, type GenericButtonProps } from '@/components/buttons';
import { useCtaStyle } from '@/config/ctaStatics';
import { PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { getDynamicHeight } from '@/utils/sizing';

const TITLES = { edit_save_address: 'Save Address', add_new_address: 'Add New Address' };

type AddressButtonProps = Pick<GenericButtonProps, 'onPress' | 'loading' | 'testID'> & { look: keyof typeof TITLES };

/** The button under an address form or list, as the server styles it. */
export function AddressButton({ look, ...button }: AddressButtonProps) {
  const { title, fontSize, fontColor, linearGradient, start, end, ctaImage } = useCtaStyle(look) ?? {};
  // The font size that the server sends for the save button is too small to read.
  const size = look === 'add_new_address' && Number(fontSize) > 0 ? getDynamicHeight(Number(fontSize)) : undefined;
  return (
    <GenericButton
      {...button}
      {...{ start, end, ctaImage }}
      title={title || TITLES[look]}
      textColor={fontColor || 'white'}
      customTextStyles={size ? { fontSize: size, lineHeight: size + 2 } : undefined}
      gradientColors={getGradientColors(linearGradient, PINK)}
      borderRadius={6}
    />
  );
}
