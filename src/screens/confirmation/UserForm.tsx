/*
 * Collects a birthday and a gender and sends them to the profile. The form appears if there is a
 * token and a loaded profile that lacks at least one of the two, and it asks just for what is
 * lacking. Submitting runs send through useAction: success hides the form for as long as it stays
 * mounted, and an error goes to showFailure.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { accepted, Refusal } from '@/api/answers';
import { fetchToken, sameLogin } from '@/api/identity';
import { UserApi } from '@/api/user';
import { AppText } from '@/components/AppText';
import { useAction, useLoaded } from '@/components/async';
import { GenericButton } from '@/components/buttons';
import { DatePickerModal } from '@/components/windows/DatePickerModal';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { store, useAppSelector } from '@/store';
import { setCurrentRewardIdAction } from '@/store/actions';
import { FAINT, LINE, PINK, SOFT_PINK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { PinkFrame } from './PinkFrame';

/**
 * The keys are the values that get stored and sent, and the titles are only shown. Their order
 * here is the order of the chips.
 */
const GENDERS = { female: 'Female', male: 'Male', others: 'Others' };

async function send(gender: string, dob: string) {
  // One answer is enough. With neither, this is thrown before anything is stored or sent, and
  // showFailure shows its message.
  if (!gender && !dob) throw new Refusal('Please fill the form');
  // Not awaited, and a failure is ignored, so local storage can't hold up or stop the request. The
  // stored gender isn't taken back if the request fails.
  if (gender) keyValue.set(KEYS.user_gender, gender).catch(() => undefined);
  // Taken before the request, so that the check after it can tell whether the login is still the
  // one that sent the form.
  const isSameLogin = sameLogin();
  // Spreading an empty string adds no field: 'female' without a birthday sends { gender: 'female'
  // }, so an unanswered question doesn't overwrite anything with ''.
  const { message } = await accepted(UserApi.updateProfile({ profile: { ...(gender && { gender }), ...(dob && { dob }) }, checkShopify: true }));
  if (isSameLogin()) store.dispatch(setCurrentRewardIdAction(null));
  if (message) showAlert(message, true);
}

/**
 * A Refusal carries a text meant for the shopper, so its message is shown, unless it is empty.
 * Other errors get a general text instead of their own.
 */
const showFailure = (error: unknown) =>
  showAlert(error instanceof Refusal ? error.message || 'Oops! Something went wrong.' : 'Oops! Something went wrong. Please try again later.');

const GenderChip = ({ title, selected, onPress }: { title: string; selected: boolean; onPress: () => void }) => (
  <Pressable role="radio" aria-checked={selected} onPress={onPress} style={[styles.box, styles.chip, selected && styles.chosen]}>
    <AppText size={16} color="black">
      {title}
    </AppText>
  </Pressable>
);

/** Asks a signed-in shopper for the birthday and the gender that her profile lacks. */
export function UserForm() {
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  const hasAccount = !!useLoaded('token', fetchToken).data;
  const [dob, setDob] = useState('');
  const [gender, setGender] = useState('');
  const [isPicking, setPicking] = useState(false);
  const [isSent, setSent] = useState(false);
  // The form counts as sent only after send resolves. If it fails, the answers stay in state for
  // another try.
  const submit = useAction(() => send(gender, dob).then(() => setSent(true)), showFailure);

  // After a success the form hides even if just one question was answered. The check stands below
  // the hooks, so they run in each render.
  if (isSent || !hasAccount || !profile || (profile.dob && profile.gender)) return null;
  return (
    <PinkFrame>
      <AppText role="heading" font="demi" size={18} color="black">
        Let’s Personalise Your Experience
      </AppText>
      {!profile.dob && (
        <>
          <AppText size={16}>Tell us your birthday</AppText>
          <Pressable role="button" onPress={() => setPicking(true)} style={[styles.box, { borderColor: dob ? 'black' : LINE }]}>
            <AppText size={16} color={dob ? 'black' : FAINT}>
              {dob || 'DD / MM / YYYY'}
            </AppText>
          </Pressable>
          <DatePickerModal visible={isPicking} onDateChange={setDob} onClose={() => setPicking(false)} />
        </>
      )}
      {!profile.gender && (
        <>
          <AppText size={16}>Gender</AppText>
          <View role="radiogroup" aria-label="Gender" style={styles.chips}>
            {Object.entries(GENDERS).map(([value, title]) => (
              <GenderChip key={value} title={title} selected={gender === value} onPress={() => setGender(value)} />
            ))}
          </View>
        </>
      )}
      <GenericButton
        title="Submit"
        onPress={() => submit.run()}
        loading={submit.isBusy}
        backgroundColor={SOFT_PINK}
        textColor="black"
        borderRadius={6}
        marginTop={6}
      />
    </PinkFrame>
  );
}

/**
 * The order of the styles matters: a chip thins the box's border from 1 to 0.5, and the chosen
 * style, applied last, sets it back to 1 in pink.
 */
const styles = StyleSheet.create({
  box: { height: 46, justifyContent: 'center', paddingHorizontal: 12, borderWidth: 1, borderRadius: 6, backgroundColor: 'white' },
  chips: { flexDirection: 'row', gap: 10 },
  chip: { flex: 1, alignItems: 'center', borderWidth: 0.5, borderColor: '#E8CACF' },
  chosen: { borderWidth: 1, borderColor: PINK },
});
