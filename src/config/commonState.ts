type CommonState = {
  /** The token of a guest who is at the checkout; null once cleared. */
  guestToken?: string | null;
  /** The header's cart nudge was closed; it stays away until the next launch. */
  cartNudgeClosed?: boolean;
};

let state: CommonState = {};

/** Values that are kept in memory only, until the app ends. */
export const CommonStateData = {
  updateKey<Key extends keyof CommonState>(key: Key, value: CommonState[Key]): void {
    state = { ...state, [key]: value };
  },
  fetchKey: <Key extends keyof CommonState>(key: Key): CommonState[Key] => state[key],
};
