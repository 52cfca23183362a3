const mockStored = new Map<string, string>();
// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names start with `mock`.
jest.mock('../keyValue', () => ({
  keyValue: { get: async (key: string) => mockStored.get(key) ?? null, set: async (key: string, text: string) => mockStored.set(key, text) },
}));

const HOUR = 60 * 60 * 1000;
const options = { url: 'http://shop.test/remote-config.json', developerMode: false, minimumFetchMs: HOUR };

/** A new launch: nothing in memory, the device's storage as it was. */
async function launch() {
  // Otherwise the module would still hold `activated` from the launch before, and storage wouldn't
  // be read.
  jest.resetModules();
  const { remoteConfigService: service } = jest.requireActual<typeof import('./remoteConfigService')>('./remoteConfigService');
  await service.settings(options);
  await service.setDefaults({ colour: 'white', size: 18, order: [] });
  return service;
}

const answer = (body: string, status = 200) => jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status }));

beforeEach(() => mockStored.clear());
afterEach(() => jest.restoreAllMocks());

test('fetched values replace the defaults and are kept for the next launch; within the interval nothing is fetched', async () => {
  answer('{"colour":"pink","extra":"yes"}');
  const first = await launch();
  expect(await first.fetchAndActivate()).toBe(true);
  const active = { colour: 'pink', size: '18', order: '', extra: 'yes' };
  expect(first.allAsText()).toEqual(active);

  const request = answer('{"colour":"blue"}');
  // `answer` spies on the same `fetch` again and gets the existing spy, whose earlier call would
  // be counted.
  request.mockClear();
  const second = await launch();
  expect(await second.fetchAndActivate()).toBe(false);
  expect(request).not.toHaveBeenCalled();
  expect(second.allAsText()).toEqual(active);

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + HOUR);
  expect(await second.fetchAndActivate()).toBe(true);
  // `extra` is gone, as a fetched set replaces the one before instead of being merged into it.
  expect(second.allAsText()).toEqual({ colour: 'blue', size: '18', order: '' });
});

test.each([
  ['an error', '{}', 500],
  ['a web page', '<html></html>', 200],
  ['half a JSON', '{"colour":', 200],
  ['a list', '["colour"]', 200],
])('%s from the service rejects and changes nothing', async (_case, body, status) => {
  answer(body, status);
  const service = await launch();
  await expect(service.fetchAndActivate()).rejects.toThrow();
  expect(service.allAsText()).toEqual({ colour: 'white', size: '18', order: '' });
});
