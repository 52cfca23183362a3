/*
 * Tracks watched reels as whole objects and liked ones as ids alone.
 */
import type { Id, Reel } from '@/records';
import type { AppAction } from '../actions';

const initial = {
  watchReelsIDList: [] as Reel[],
  likeReelsIDList: [] as Id[],
};

export function reelsReducer(state = initial, action: AppAction): typeof initial {
  switch (action.type) {
    case 'WATCH_REELS_ID': {
      // A repeated content_id returns the same state object, so nothing counts as changed.
      const isKnown = state.watchReelsIDList.some((reel) => reel.content_id === action.payload.content_id);
      return isKnown ? state : { ...state, watchReelsIDList: [...state.watchReelsIDList, action.payload] };
    }
    case 'LIKE_REELS_ID': {
      const { id, like } = action.payload;
      // Removing a like filters out every entry equal to the id; both branches build a new array.
      const likeReelsIDList = like ? [...state.likeReelsIDList, id] : state.likeReelsIDList.filter((liked) => liked !== id);
      return { ...state, likeReelsIDList };
    }
    default:
      return state;
  }
}
