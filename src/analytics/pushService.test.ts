/*
 * Drives fcmService through simulated push events and checks which callbacks they reach when the
 * app registers more than once.
 */
import { pushStandIn } from '@/platform/vendors/push';
import { fcmService } from './pushService';

/**
 * register starts its token and launch message requests without waiting for them; this lets them
 * finish before the next step.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 0));

test('after the home screen mounts again, taps and messages reach the new callbacks only', async () => {
  const first = { token: jest.fn(), message: jest.fn(), opened: jest.fn() };
  const second = { token: jest.fn(), message: jest.fn(), opened: jest.fn() };
  fcmService.register(first.token, first.message, first.opened, 'first home');
  await settled();
  fcmService.register(second.token, second.message, second.opened, 'second home');
  await settled();

  const tapped = { data: { pageToOpen: 'Cart' } };
  pushStandIn.simulateOpened(tapped);
  pushStandIn.simulateForeground(tapped);
  pushStandIn.simulateTokenRefresh('fresh');

  expect(first.opened).not.toHaveBeenCalled();
  expect(first.message).not.toHaveBeenCalled();
  // The first callback may already have a token from its own registration, so only the refreshed
  // one is ruled out.
  expect(first.token).not.toHaveBeenCalledWith('fresh');
  expect(second.opened.mock.calls).toEqual([[tapped, 'second home']]);
  expect(second.message).toHaveBeenCalledTimes(1);
  expect(second.token).toHaveBeenLastCalledWith('fresh');
});

test('the tap that started the app is handled once', async () => {
  const opened = jest.fn();
  const message = { data: { pageToOpen: 'MyOrders' } };
  // Has to come before register, which asks for the launch message straight away.
  await pushStandIn.simulateLaunch(message);
  fcmService.register(jest.fn(), jest.fn(), opened, null);
  await settled();
  fcmService.register(jest.fn(), jest.fn(), opened, null);
  await settled();
  expect(opened.mock.calls).toEqual([[message, null]]);
});
