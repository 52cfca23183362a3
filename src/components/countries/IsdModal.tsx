import { CountrySheet } from './CountrySheet';

type IsdModalProps = {
  visible?: boolean;
  /** The dialling code now chosen; every country that shares it is shaded. */
  currentValue?: string;
  onSelect?: (dialCode: string) => void;
  onClose?: () => void;
};

/** Picks a dialling code. */
export function IsdModal({ visible = false, currentValue = '+91', onSelect, onClose }: IsdModalProps) {
  return (
    <CountrySheet
      visible={visible}
      showsDialCode
      isCurrent={({ dial_code }) => dial_code === currentValue}
      onSelect={({ dial_code }) => onSelect?.(dial_code)}
      onClose={() => onClose?.()}
    />
  );
}
