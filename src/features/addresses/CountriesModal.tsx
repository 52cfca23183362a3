/*
 * Connects an address form, which knows a country by its name, to the shared country sheet.
 */
import { CountrySheet } from '@/components/countries';
import { INDIA } from './addressHelpers';

type CountriesModalProps = {
  visible: boolean;
  /**
   * A left-out value counts as India. An empty string doesn't, and is compared as it is.
   */
  currentValue?: string;
  disableInternationalAddress?: boolean;
  onSelect: (country: string) => void;
  onClose: () => void;
};

/** Picks the country of an address. */
export function CountriesModal({ currentValue = INDIA, disableInternationalAddress, onSelect, ...sheet }: CountriesModalProps) {
  return (
    <CountrySheet
      {...sheet}
      names={disableInternationalAddress ? [INDIA] : undefined}
      isCurrent={({ name }) => name === currentValue}
      onSelect={({ name }) => onSelect(name)}
    />
  );
}
