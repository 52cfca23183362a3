/*
 * Takes the three conditions for polling away and gives them back in turn, with fake timers, a
 * mocked `fetch` and a captured AppState listener.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { inboxSource, watchDemoInbox } from './demoInbox';

test('the inbox is polled only while it is watched, a stand-in has a listener and the app is in front', async () => {
  jest.useFakeTimers();
  const ask = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{"data":[{"campaign":"hello"}]}'));
  const watch = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  // The state is set before the listener is called, because the poll reads `AppState.currentState`
  // and ignores its argument.
  const turn = (state: AppStateStatus) => {
    AppState.currentState = state;
    watch.mock.lastCall?.[1](state);
  };
  const isPolled = async () => {
    // Ten seconds span several pauses of three, so a running poll must fetch within them.
    ask.mockClear();
    await jest.advanceTimersByTimeAsync(10_000);
    return ask.mock.calls.length > 0;
  };
  const campaigns = inboxSource<string>('campaign');
  const listener = jest.fn();

  const stopListening = campaigns.subscribe(listener);
  expect(await isPolled()).toBe(false);
  const stopWatching = watchDemoInbox(async () => 'http://shop/demo/inbox');
  expect(await isPolled()).toBe(true);
  expect(listener).toHaveBeenCalledWith('hello');

  turn('background');
  // The poll clears its timer before it checks the conditions, so none is left.
  expect([await isPolled(), jest.getTimerCount()]).toEqual([false, 0]);
  turn('active');
  expect(await isPolled()).toBe(true);

  stopListening();
  expect(await isPolled()).toBe(false);
  campaigns.subscribe(listener);
  expect(await isPolled()).toBe(true);
  stopWatching();
  expect(await isPolled()).toBe(false);
});
