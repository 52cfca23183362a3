import { act, renderHook } from '@testing-library/react-native';
import { StaticsApi } from '@/api/home';
import { useStatics } from '@/config/homeStatics';
import { useZennoCashbackPercentage, useZennoPercentage } from '@/config/membership';
import { useScreenStrings } from '@/config/screenStrings';
import { KEYS } from '@/config/storageKeys';
import { fonts } from '@/platform/fonts';
import { keyValue } from '@/platform/keyValue';
import { init } from './sequence';

type Answer = Awaited<ReturnType<typeof StaticsApi.getHomeStaticContent>>;

const FONT = 'https://x.example/festive.ttf';
const LATE = {
  mto_edt: 14,
  zennoPoints: { discount_percent: 10, discount_percent_cashback: 2 },
  loginContent: { btn_text: 'New' },
  fonts: { Festive: FONT },
};

const useShown = () => [useStatics().mto_edt, useZennoPercentage(), useZennoCashbackPercentage(), useScreenStrings('LOGIN').btn_text];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('static content that arrives after the time limit is stored whole, and updates what is already rendered', async () => {
  let answer!: (late: Answer) => void;
  jest.spyOn(StaticsApi, 'getHomeStaticContent').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => undefined));
  jest.spyOn(fonts, 'load').mockResolvedValue();
  const register = jest.spyOn(fonts, 'register').mockReturnValue();
  await keyValue.set(KEYS.RUVO_APP_STATIC_CONTENT, JSON.stringify({ zennoPoints: { discount_percent: 5 }, loginContent: { btn_text: 'Stored' } }));
  const steps = { onFontsLoaded: jest.fn(), onMembershipRead: jest.fn(), finishLoading: jest.fn(), onUpdateRequired: jest.fn() };

  init(steps);
  await jest.advanceTimersByTimeAsync(5000);
  expect(steps.onMembershipRead).toHaveBeenCalled();
  const { result } = await renderHook(useShown);
  expect(result.current).toEqual([undefined, 0.05, 0, 'Stored']);

  await act(async () => {
    answer({ data: { success: true, data: { home_static_data: LATE } } } as unknown as Answer);
    await jest.advanceTimersByTimeAsync(0);
  });
  expect(result.current).toEqual([14, 0.1, 0.02, 'New']);
  expect(register).toHaveBeenLastCalledWith({ Festive: FONT });
});
