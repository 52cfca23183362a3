import { StackActions, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useRef } from 'react';

const WAYS_BACK = ['GO_BACK', 'POP'];

/**
 * While `isOn`, going back doesn't close the screen but calls `ask`, whether the shopper uses Android's Back key, the iOS
 * swipe, the browser's Back or the header. Other navigation, such as to the home page after a sign-out, isn't stopped.
 * Returns `leave`, which closes the screen without asking.
 */
export function useLeaveGuard(isOn: boolean, ask: (leave: () => void) => void): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isLeaving = useRef(false);

  const leave = () => {
    isLeaving.current = true;
    // Closes only this screen, even if `leave` is called twice or while another screen covers this one.
    navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState()?.key });
    isLeaving.current = false;
  };

  usePreventRemove(isOn, ({ data: { action } }) => {
    if (!isLeaving.current && WAYS_BACK.includes(action.type) && navigation.isFocused()) ask(leave);
    else navigation.dispatch(action);
  });

  return leave;
}
