/*
 * Keeps the chosen pincode and its fast-delivery flag until a reset.
 */
import type { AppAction } from '../actions';

/** The place for which delivery times are estimated. */
const initial = {
  pincode: null as string | null,
  fastDelivery: false,
};

export function pincode(state = initial, action: AppAction): typeof initial {
  switch (action.type) {
    case 'SET_PINCODE': {
      // The default applies only to undefined: '560002' without a flag keeps the previous true.
      const { pincode, fastDelivery = state.fastDelivery } = action.payload;
      return { pincode, fastDelivery };
    }
    case 'RESET_PINCODE':
      return initial;
    default:
      return state;
  }
}
