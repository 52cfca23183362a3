/*
 * Lays out the profile form and connects it to useEditProfile, which holds the values and decides
 * where Back, Skip and Save lead. The fields share one form object, and each reads and writes its
 * own value there by name. The photo and the two contact rows work apart from it: they send their
 * changes themselves, without waiting for "Save". When a save earns a reward, couponData fills the
 * card above the page, and hideReward empties it again.
 */
import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { AppText } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { FormField, FormPage, useField } from '@/components/forms';
import { NewHeader } from '@/components/headers/NewHeader';
import { hidesCaret } from '@/components/inputs/caret';
import { EarnedReward } from '@/features/rewards/EarnedReward';
import type { ScreenProps } from '@/navigation/routes';
import { platform } from '@/platform/device';
import { PINK } from '@/utils/colors';
import { texts } from '@/utils/texts';
import { UserProfileNew } from '../card/UserProfileNew';
import { Birthday, ContactRow, Day, Gender, Occasion, Surprise, type OfForm } from './fields';
import { lettersOf } from './profileForm';
import { useEditProfile } from './useEditProfile';
import { useProfilePhoto } from './useProfilePhoto';

/**
 * lettersOf drops all but the letters A to Z and white space, so "Ann-Marie" becomes "AnnMarie".
 * checkNames refuses the same characters on submit.
 */
const NAME = { isAnimated: true, tidy: lettersOf, caretHidden: hidesCaret, autoCapitalize: 'words' } as const;

/** How long the date sheet takes to open, and the keyboard to close. */
const SHEET_MS = 500;

function Photo({ form }: OfForm) {
  const photo = useProfilePhoto();
  // Read from the form, not from the store, so a newly tapped gender reaches the picture before it
  // is saved.
  const gender = useField(form, 'gender').value;
  return <UserProfileNew isEdit gender={gender} {...photo} />;
}

/** The form that creates a profile, right after the first sign-in, and that edits it later. */
export default function EditProfile({ route }: ScreenProps<'EditProfile'>) {
  const { displayTitle, loginType } = route.params?.data ?? {};
  // The title is more than a label: useEditProfile compares it with fixed texts, so changing one
  // changes where the screen leads.
  const title = (typeof displayTitle === 'string' && displayTitle) || texts.editprofile_edit_profile;
  const { form, isCreating, hadAnniversary, couponData, hideReward, handleBackButtonClick, skip, submit } = useEditProfile(title);
  const scroll = useRef<ScrollView>(null);
  // Scrolls down to the date field once the sheet is open. If the screen has closed by then, the
  // ref is empty and nothing happens.
  const showRest = () => {
    if (platform === 'ios') setTimeout(() => scroll.current?.scrollToEnd({ animated: true }), SHEET_MS);
  };

  return (
    <>
      <FormPage
        scrollRef={scroll}
        header={<NewHeader page="EditProfile" titleText={title} showBack gobackCall={handleBackButtonClick} showSkip={isCreating} onSkip={skip} />}
        footer={<GenericButton title="Save" onPress={submit} loading={form.isSending} backgroundColor={PINK} textColor="white" borderRadius={6} />}>
        <Photo form={form} />
        <FormField form={form} name="first_name" placeholder={texts.editprofile_first_name} {...NAME} />
        <FormField form={form} name="last_name" placeholder={texts.editprofile_last_name} {...NAME} />
        <ContactRow mode="email" loginType={loginType} />
        <ContactRow mode="phone" loginType={loginType} />
        <Gender form={form} />
        <Birthday form={form} pressed={showRest} />
        <Day form={form} name="anniversary_date" title="Anniversary" disabled={hadAnniversary} pressed={showRest} />
        <AppText role="heading" font="demi" size={18}>
          Any special occasions?
        </AppText>
        <Occasion form={form} />
        <Day form={form} name="second_occasion_date" title="b. When is the occasion?" pressed={showRest} />
        <Surprise form={form} />
      </FormPage>
      <EarnedReward card={couponData} pageName="EditProfile" onDone={hideReward} />
    </>
  );
}
