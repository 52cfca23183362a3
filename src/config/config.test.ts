/*
 * Checks how built-in values and fetched ones combine, for the static content, the button styles
 * and the remote configuration, and how the settings build links from a host. Each of the first
 * three tests reads a value before the update and again after it. The modules keep their state
 * between calls, so the order of the steps within a test matters.
 */
import { remoteConfigService } from '@/platform/vendors/remoteConfigService';
import { CtaStatic } from './ctaStatics';
import { HomeStaticsData } from './homeStatics';
import { getCurrentRemoteConfig, refreshCurrentRemoteConfig, REMOTE_CONFIG_DEFAULTS } from './remoteConfig';

test('the built-in static content counts until the server answers; then each of its fields replaces the built-in one', () => {
  const before = HomeStaticsData.fetch();
  // Covers a changed value, a null, a nested object with only one of its keys, and a field that
  // the built-in content doesn't have.
  HomeStaticsData.update({ mto_edt: 14, show_cart_nudge: null, gift_card_config: { banned_skus: ['GC'] }, cart_texts: { default_show: 'silver' } });
  const content = HomeStaticsData.fetch();

  expect(before).toMatchObject({ mto_edt: 28, valid_countries: expect.arrayContaining(['India']) });
  expect(content).toMatchObject({ mto_edt: 14, show_cart_nudge: null, cart_texts: { default_show: 'silver' }, with_chain_title: 'With Chain' });
  // An exact comparison: the built-in categories must be gone, because fields aren't merged in
  // depth.
  expect(content.gift_card_config).toEqual({ banned_skus: ['GC'] });
  // The list of the test's platform, iOS: no country that only the Android app offers.
  expect(content.valid_countries).toContain('India');
  expect(content.valid_countries?.filter((country) => country.startsWith('Germany') || country.includes('*'))).toEqual([]);

  // An empty answer brings the built-in 28 back, so each update starts from the built-in content
  // and not from the previous answer.
  HomeStaticsData.update({});
  expect(HomeStaticsData.fetch().mto_edt).toBe(28);
  // Content that was fetched earlier must not change under its holder.
  expect(content.mto_edt).toBe(14);
});

test('the server replaces and adds whole button styles', () => {
  const before = CtaStatic.fetch();
  CtaStatic.update({ pay_now: { styles: { title: 'Pay' } }, add_to_cart: { styles: { linearGradient: ['#000'] } } });

  expect(CtaStatic.fetch()).toMatchObject({ add_to_cart: { styles: { linearGradient: ['#000'] } }, order_again: { styles: { fontSize: 16 } } });
  // The exact match shows that no other built-in style of this button is left.
  expect(CtaStatic.fetch().pay_now).toEqual({ styles: { title: 'Pay' } });
  expect(before.pay_now?.styles?.title).toBe('Pay Now');
});

test('remote configuration holds every default, as text once the service has answered', async () => {
  const before = getCurrentRemoteConfig();
  await remoteConfigService.setDefaults(REMOTE_CONFIG_DEFAULTS);
  // The answer names only two keys; the others have to come from the defaults.
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json({ disable_fomo: 'no', disable_valentine_tab_animation: 'true' }));
  await remoteConfigService.fetchAndActivate();
  refreshCurrentRemoteConfig();
  const after = getCurrentRemoteConfig();

  expect(before).toMatchObject({ hamburger_menu_font_size: 18, new_product_page_order: [], disable_fomo: 'yes' });
  // The later values are laid over the earlier ones. A default such as the number 18 that was
  // missing afterwards would keep its old type and be listed here.
  expect(Object.entries({ ...before, ...after }).filter(([, value]) => typeof value !== 'string')).toEqual([]);
  expect(after).toMatchObject({ hamburger_menu_font_size: '18', disable_fomo: 'no', disable_valentine_tab_animation: 'true' });
});

test('a deployed shop’s links begin with https, even if only its host is set', () => {
  process.env.EXPO_PUBLIC_SHOP_HOST = 'shop.test';
  // The settings read the host while they load, so a fresh copy of the module is needed to see the
  // one set above.
  jest.isolateModules(() => {
    const { settings }: typeof import('./settings') = require('./settings');
    expect([settings.shopUrl, settings.shareLinkTemplate]).toEqual(['https://shop.test', 'https://shop.test/shared']);
  });
  // Deleted rather than set to undefined, which process.env would store as the text 'undefined'.
  delete process.env.EXPO_PUBLIC_SHOP_HOST;
});
