/**
 * Holds the ids that name elements on screen and turns an id into the props that expose it. The
 * ids contain no spaces, so `testProps` passes them on unchanged, and `as const` keeps each one as
 * a literal type.
 */
export const TEST_IDS = {
  LAUNCHER: {
    continue_as_guest: 'continue_as_guest',
    login: 'login',
    create_account: 'create_account',
  },
  LOGIN_PAGE: {
    login_phone_input: 'login_phone_input',
    login_referral_input: 'login_referral_input',
    login_action_button: 'login_action_button',
    login_back_button: 'login_back_button',
    login_title_text: 'login_title_text',
    login_subtitle_text: 'login_subtitle_text',
    login_edit_button: 'login_edit_button',
    otp_box_1: 'otp_box_1',
    otp_box_2: 'otp_box_2',
    otp_box_3: 'otp_box_3',
    otp_box_4: 'otp_box_4',
    otp_box_5: 'otp_box_5',
    otp_box_6: 'otp_box_6',
    resend_button: 'resend_button',
  },
  HOME: {
    home_search: 'home_search',
    home_zenno_banner: 'home_zenno_banner',
  },
  TABS: {
    home_tab: 'home_tab',
    offers_tab: 'offers_tab',
    reels_tab: 'reels_tab',
    support_tab: 'support_tab',
    more_tab: 'more_tab',
  },
} as const;

type TestProps = { testID?: string; accessibilityLabel?: string; accessible?: boolean };

/** Lets tests and accessibility services find an element by the same id. An id that isn't text is ignored. */
export function testProps(id: unknown): TestProps {
  // An empty object can be spread into an element without changing it.
  if (typeof id !== 'string' || id === '') return {};
  // Each space becomes its own underscore: `buy now` gives `buy_now`.
  const name = id.replaceAll(' ', '_');
  // In React Native `accessible` makes a view one accessibility element, so a screen reader treats
  // its children as a group.
  return { testID: name, accessibilityLabel: name, accessible: true };
}
