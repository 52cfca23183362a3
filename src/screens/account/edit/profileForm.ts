import type { Errors } from '@/components/forms/useForm';
import type { UserProfile } from '@/records';
import { texts } from '@/utils/texts';

export const OTHER = 'Other';
export const OCCASIONS = ['Anniversary', 'Birthday', OTHER];
export const SURPRISED = [
  'Girlfriend',
  'Wife',
  'Husband',
  'Boyfriend',
  'Friend',
  'Mother',
  'Father',
  'Daughter',
  'Son',
  'Brother',
  'Sister',
  'Cousin',
  OTHER,
];

/** Dates are DD-MM-YYYY. What the shopper hasn't given is empty. */
export type ProfileValues = ReturnType<typeof valuesOf>;

const text = (value: unknown) => (typeof value === 'string' ? value : '');

export function valuesOf(profile: UserProfile | null) {
  const occasion = text(profile?.second_occasion);
  const isListed = occasion !== OTHER && OCCASIONS.includes(occasion);
  return {
    first_name: text(profile?.first_name),
    last_name: text(profile?.last_name),
    // The form on the order confirmation saves "others".
    gender: text(profile?.gender).toLowerCase().replace('others', 'other'),
    dob: text(profile?.dob),
    anniversary_date: text(profile?.anniversary_date),
    /** The chosen chip. */
    second_occasion: isListed ? occasion : OTHER,
    /** What is typed under "Other". */
    second_occasion_text: isListed ? '' : occasion,
    second_occasion_date: text(profile?.second_occasion_date),
    surprise_list: text(profile?.surprise_list),
  };
}

/** The values that a late answer changes, without those that the shopper has edited meanwhile. */
export function uneditedChanges(now: ProfileValues, before: ProfileValues, after: ProfileValues): Partial<ProfileValues> {
  // Choosing another chip would hide the occasion that the shopper has typed.
  const isEdited = (name: keyof ProfileValues): boolean =>
    now[name] !== before[name] || (name === 'second_occasion' && isEdited('second_occasion_text'));
  const names = (Object.keys(after) as (keyof ProfileValues)[]).filter((name) => after[name] !== before[name] && !isEdited(name));
  return Object.fromEntries(names.map((name) => [name, after[name]]));
}

export const lettersOf = (typed: string) => typed.replace(/[^A-Za-z\s]/g, '');

const nameError = (name: string, whenEmpty: string, label: string) =>
  name.trim() ? lettersOf(name) !== name && `${label} should contain only alphabets.` : whenEmpty;

export const checkNames = ({ first_name, last_name }: ProfileValues): Errors<ProfileValues> => ({
  first_name: nameError(first_name, texts.editprofile_first_name_needed, 'First Name'),
  last_name: nameError(last_name, texts.editprofile_last_name_needed, 'Last Name'),
});

/** The fields to send. The server keeps the values of those left out. */
export function changesOf({ first_name, last_name, second_occasion, second_occasion_text, ...optional }: ProfileValues): Record<string, string> {
  return {
    first_name,
    last_name,
    ...Object.fromEntries(Object.entries(optional).filter(([, value]) => value)),
    second_occasion: second_occasion === OTHER ? second_occasion_text : second_occasion,
  };
}
