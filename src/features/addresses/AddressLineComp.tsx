import { Pressable, StyleSheet, View } from 'react-native';
import type { PlaceSuggestion } from '@/api/orders';
import { AppText, Span } from '@/components/AppText';
import { FormField } from '@/components/forms';
import { Spinner } from '@/components/loaders/Spinner';
import { CloseIcon } from '@/icons/CloseIcon';
import { GREY, LINE, MIST, MUTED, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import type { AddressForm } from './addressDraft';
import { inCountry, joined } from './addressHelpers';
import { usePlaceSuggestions } from './usePlaceSuggestions';

const LOGO_COLOURS = ['#4285F4', '#EA4335', '#FBBC05', '#4285F4', '#34A853', '#EA4335'];

type SuggestionsProps = { list: PlaceSuggestion[]; onPick: (place: PlaceSuggestion) => void; onClose: () => void };

function Suggestions({ list, onPick, onClose }: SuggestionsProps) {
  return (
    <View style={styles.box}>
      {list.map((place) => (
        <Pressable key={place.place_id} role="button" onPress={() => onPick(place)} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
          <AppText line={19}>{place.description}</AppText>
        </Pressable>
      ))}
      <AppText size={12} color={MUTED} align="right" style={styles.credit}>
        {'Powered by '}
        {[...'Google'].map((letter, index) => (
          <Span key={index} font="demi" color={LOGO_COLOURS[index]}>
            {letter}
          </Span>
        ))}
      </AppText>
      <Pressable role="button" aria-label="Close suggestions" onPress={onClose} style={styles.close}>
        <CloseIcon clr={GREY} />
      </Pressable>
    </View>
  );
}

type AddressLineProps = {
  form: AddressForm;
  /** A picked place has brought another pincode. */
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
    if (country) form.change(inCountry(form.read(), country));
    if (!pincode || `${pincode}` === form.read().zipcode) return;
    form.change({ zipcode: `${pincode}` });
    onPincode();
  };

  // The spinner stands in the box, so that the fields below don't jump at every pause.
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
      {places.list.length > 0 && <Suggestions list={places.list} onPick={pick} onClose={places.close} />}
    </View>
  );
}

/** The two lines of an address. The first, with its suggestions, is the record's `address2`. */
export function AddressLineComp({ form, onPincode }: AddressLineProps) {
  return (
    <>
      <StreetLine form={form} onPincode={onPincode} />
      <FormField form={form} name="address1" title="Address Line 2 (House number, Building)*" placeholder="eg: House/Flat no" autoCapitalize="words" />
    </>
  );
}

const SIDE = getDynamicWidth(12);
const TOUCH = 44;

const styles = StyleSheet.create({
  box: { marginTop: 6, overflow: 'hidden', borderWidth: 1, borderColor: LINE, borderRadius: 6, backgroundColor: 'white' },
  row: { justifyContent: 'center', minHeight: TOUCH, padding: SIDE, paddingRight: TOUCH, borderBottomWidth: 1, borderBottomColor: MIST },
  pressed: { backgroundColor: MIST },
  credit: { paddingHorizontal: SIDE, paddingVertical: 8 },
  close: { position: 'absolute', top: 0, right: 0, width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
