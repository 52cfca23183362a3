import { GenericButton, type GenericButtonProps } from '@/components/buttons';
import { useCtaStyle } from '@/config/ctaStatics';
import { PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';

const TITLES = { edit_save_address: 'Save Address', add_new_address: 'Add New Address' };

type AddressButtonProps = Pick<GenericButtonProps, 'onPress' | 'loading' | 'testID'> & { look: keyof typeof TITLES };

/** The button under an address form or list, as the server styles it. */
export function AddressButton({ look, ...button }: AddressButtonProps) {
  const { title, fontColor, linearGradient, start, end, ctaImage } = useCtaStyle(look) ?? {};
  return (
    <GenericButton
      {...button}
      {...{ start, end, ctaImage }}
      title={title || TITLES[look]}
      textColor={fontColor || 'white'}
      gradientColors={getGradientColors(linearGradient, PINK)}
      borderRadius={6}
    />
  );
}
