import { View } from 'react-native';
import type { PlaceSuggestion } from '@/api/orders';
import { FormField } from '@/components/forms';
import { Spinner } from '@/components/spinners/Spinner';
import { PINK } from '@/utils/colors';
import type { AddressForm } from './addressDraft';
import { inCountry, joined } from './addressHelpers';
import { PlaceSuggestions } from './PlaceSuggestions';
import { usePlaceSuggestions } from './usePlaceSuggestions';

type AddressLineProps = {
  form: AddressForm;
  /** Called when a chosen suggestion has changed the pincode. */
  onPincode: () => void;
};

function StreetLine({ form, onPincode }: AddressLineProps) {
  const places = usePlaceSuggestions();

  const pick = async (place: PlaceSuggestion) => {
    const details = await places.detailsOf(place);
    if (!details) return;
    const { addressLine, addressLine2, pincode, country } = details;
    const address2 = joined([place.structured_formatting?.main_text, addressLine, addressLine2]);
    if (address2) form.change({ address2 });
    if (country) form.change(inCountry(form.get(), country));
    if (!pincode || `${pincode}` === form.get().zipcode) return;
    form.change({ zipcode: `${pincode}` });
    onPincode();
  };

  // The spinner is inside the text field, so that the fields below don't move whenever it appears.
  const spinner = places.isBusy && <Spinner size="small" color={PINK} />;
  return (
    <View>
      <FormField
        form={form}
        name="address2"
        title="Address Line 1 (Street, Area)*"
        placeholder="eg: Street name"
        autoCapitalize="words"
        textChange={places.findAddress}
        trailing={spinner}
      />
      {places.list.length > 0 && <PlaceSuggestions list={places.list} onPick={pick} onClose={places.close} />}
    </View>
  );
}

/** The two lines of an address. The first one, with the suggestions, is stored as `address2`, the second as `address1`. */
export function AddressLineComp({ form, onPincode }: AddressLineProps) {
  return (
    <>
      <StreetLine form={form} onPincode={onPincode} />
      <FormField
        form={form}
        name="address1"
        title="Address Line 2 (House number, Building)*"
        placeholder="eg: House/Flat no"
        autoCapitalize="words"
      />
    </>
  );
}
