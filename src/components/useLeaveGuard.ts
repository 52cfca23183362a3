import { StackActions, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useRef } from 'react';

const WAYS_BACK = ['GO_BACK', 'POP'];

/**
 * While it is on, going back calls `ask` instead: by Android's key, the iOS swipe, the browser's button and the header's alike.
 * The app's own moves (on to the confirmation, home after a sign-out) pass. Gives `leave`, which closes the screen without asking.
 */
export function useLeaveGuard(isOn: boolean, ask: (leave: () => void) => void): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isLeaving = useRef(false);

  const leave = () => {
    isLeaving.current = true;
    // This screen and no other, also when it is called twice or from under another.
    navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState()?.key });
    isLeaving.current = false;
  };

  usePreventRemove(isOn, ({ data: { action } }) => {
    if (!isLeaving.current && WAYS_BACK.includes(action.type) && navigation.isFocused()) ask(leave);
    else navigation.dispatch(action);
  });

  return leave;
}
