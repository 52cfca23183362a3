import type { AppAction } from '../actions';

/** Where the shopper wants deliveries estimated for. */
const initial = {
  pincode: null as string | null,
  fastDelivery: false,
};

export function pincode(state = initial, action: AppAction): typeof initial {
  switch (action.type) {
    case 'SET_PINCODE': {
      const { pincode, fastDelivery = state.fastDelivery } = action.payload;
      return { pincode, fastDelivery };
    }
    case 'RESET_PINCODE':
      return initial;
    default:
      return state;
  }
}
