/*
 * Checks the address form on a real draft, and the saved addresses through the real store, storage
 * and address book. The API methods are replaced by spies. Where the order of answers matters,
 * `held` keeps the requests open, so that a test can type, sign out or answer a newer request
 * first.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Profiler } from 'react';
import { Provider } from 'react-redux';
import { RequestError, type ApiAnswer } from '@/api/client';
import { updateToken } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { answer as answerOf } from '@/api/testAnswer';
import { UserApi } from '@/api/user';
import { showDialog } from '@/platform/dialog';
import { getAddresses } from '@/shopper/addresses';
import { logout } from '@/shopper/logout';
import { store } from '@/store';
import { addressDraft } from './addressDraft';
import { AddressListModal } from './AddressListModal';
import { TextField } from './fields';
import { NewAddressComp } from './NewAddressComp';
import { refreshAddresses } from './refreshAddresses';

// No dialog opens in these tests. They take the buttons from the last call of the mock and press
// "Delete" themselves.
jest.mock('@/platform/dialog');

/** Holds the requests back until the test answers them, in any order. */
function held<Data, Sent extends unknown[]>(spy: jest.SpyInstance<Promise<ApiAnswer<Data>>, Sent>) {
  // One entry per request, in the order of sending. The index given to the returned function
  // therefore names the request and not the turn in which it is answered.
  const waiting: ((answer: ApiAnswer<Data>) => void)[] = [];
  spy.mockImplementation(() => new Promise((resolve) => waiting.push(resolve)));
  // `NoInfer` lets the spy alone decide the type of the data, so that an answer of the wrong shape
  // doesn't compile.
  return async (index: number, data: NoInfer<Data>) => {
    // A request may start only after a pause in typing or some asynchronous work, so its entry may
    // not exist yet.
    await waitFor(() => expect(waiting[index]).toBeDefined(), { timeout: 10_000 });
    await act(async () => waiting[index](answerOf(data)));
  };
}

const type = (field: string | RegExp, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
const ids = () => store.getState().address.addresses.map(({ id }) => id);
const MUMBAI = { City: 'Mumbai', State: 'Maharashtra' };

// Puts the real API methods back, so that no spy reaches into the next test.
afterEach(() => jest.restoreAllMocks());

describe('the form', () => {
  function open(country = 'India') {
    const draft = addressDraft({ country });
    render(<NewAddressComp form={draft} />);
    return { draft, answer: held(jest.spyOn(UserApi, 'pincodeValidation')) };
  }

  // Request 0 belongs to 400050 and request 1 to 560 038. The newer one is answered first, so
  // Mumbai arrives last and must not replace Bengaluru. The space typed in the pincode isn't
  // stored.
  test('a pincode fills in city and state and ends their messages; an older one’s late answer changes nothing', async () => {
    const { draft, answer } = open();
    // Two messages are set to show that the lookup ends those of the fields it fills and leaves
    // the one of the phone.
    act(() => draft.setErrors({ city: 'No city', phone: 'No phone' }));
    type('Pincode*', '400050');
    type('Pincode*', '560 038');
    await answer(1, { City: 'Bengaluru', State: 'Karnataka' });
    await answer(0, MUMBAI);
    expect(draft.get()).toMatchObject({ zipcode: '560038', city: 'Bengaluru', province: 'Karnataka' });
    expect(screen.queryByText('No city')).toBeNull();
    expect(screen.getByText('No phone')).toBeTruthy();
  });

  // In the first case the typed city stays, but the state, still empty, is filled in. In the
  // second neither is touched. The request is sent abroad too, as `answer` would otherwise find
  // nothing to answer.
  test.each([
    ['a city typed meanwhile', 'India', 'Bandra', 'Maharashtra'],
    ['an address abroad', 'Singapore', undefined, undefined],
  ])('the lookup leaves alone %s', async (_, country, city, province) => {
    const { draft, answer } = open(country);
    type('Pincode*', '400050');
    if (city) type('Town/City*', city);
    await answer(0, MUMBAI);
    expect([draft.get().city, draft.get().province]).toEqual([city, province]);
  });

  test('a pause in typing requests suggestions once, and a chosen one keeps what was typed since', async () => {
    const { draft, answer } = open('Singapore');
    const suggest = jest.spyOn(OrderApi, 'getAddressSuggestions');
    const [places, details] = [held(suggest), held(jest.spyOn(OrderApi, 'getAddressDetailsFromId'))];
    // Three texts without a pause between them lead to a single request, with the last text.
    ['L i', 'Lin', 'Link'].forEach((text) => type(/Line 1/, text));
    await places(0, [{ place_id: 'a', description: 'Linking Road, Mumbai', structured_formatting: { main_text: 'Linking Road' } }]);
    expect(suggest.mock.calls).toEqual([['Link']]);
    fireEvent.press(screen.getByText('Linking Road, Mumbai'));
    // Typed after the place was chosen but before its details arrive, so the answer must not
    // overwrite it.
    type(/Line 2/, 'Flat 4');
    await details(0, { addressLine: 'Bandra', pincode: '400050', country: 'India' });
    // Nobody typed a pincode here: this lookup comes from the one in the place's details. It may
    // fill in city and state because the details have also changed the country from Singapore to
    // India.
    await answer(0, MUMBAI);
    expect(draft.get()).toEqual({
      address1: 'Flat 4',
      address2: 'Linking Road, Bandra',
      zipcode: '400050',
      city: 'Mumbai',
      province: 'Maharashtra',
      country: 'India',
    });
  });

  test('a keystroke rerenders no other field', () => {
    const [draft, onRender] = [addressDraft(), jest.fn()];
    render(
      <>
        <TextField form={draft} name="full_name" title="Name" />
        <Profiler id="city" onRender={onRender}>
          <TextField form={draft} name="city" title="City" />
        </Profiler>
      </>,
    );
    // Forgets the call for the first render, so that any later call means a rerender of the city
    // field.
    onRender.mockClear();
    type('Name', 'A');
    expect(onRender).not.toHaveBeenCalled();
  });
});

describe('the saved addresses', () => {
  // The store and the storage outlive a single test. Signing out empties them, and the new token
  // then starts a login, in this order so that the login remains.
  beforeEach(async () => {
    logout();
    await updateToken('token');
  });

  test('the store has the newest first, storage the server’s order, and an older answer replaces neither', async () => {
    const answer = held(jest.spyOn(UserApi, 'fetchAddress'));
    // Neither is awaited before the other starts, so both requests are open at the same time.
    const both = Promise.all([refreshAddresses(), refreshAddresses()]);
    // The second request is answered first. The server's a, b becomes b, a in the store and stays
    // a, b in storage. The late answer with a alone changes neither.
    await answer(1, [{ id: 'a' }, { id: 'b' }]);
    await answer(0, [{ id: 'a' }]);
    await both;
    expect(ids()).toEqual(['b', 'a']);
    expect(await getAddresses()).toEqual([{ id: 'a' }, { id: 'b' }]);
  });

  test('an answer that arrives after a sign-out is ignored', async () => {
    const fetch = jest.spyOn(UserApi, 'fetchAddress');
    const answer = held(fetch);
    const refresh = refreshAddresses();
    // The request has to be on its way before the sign-out, as the test is about an answer that
    // comes too late.
    await waitFor(() => expect(fetch).toHaveBeenCalled());
    logout();
    await answer(0, [{ id: 'a' }]);
    expect([await refresh, ids(), await getAddresses()]).toEqual([null, [], []]);
  });

  // The argument is the time of the last fetch. The limit of an hour is inclusive: 59 minutes
  // fetch nothing, 60 fetch once.
  test.each([
    [59, 0],
    [60, 1],
  ])('%i minutes after the last fetch they are fetched %i times', async (minutes, times) => {
    const fetch = jest.spyOn(UserApi, 'fetchAddress').mockResolvedValue(answerOf([]));
    await refreshAddresses(Date.now() - minutes * 60_000);
    expect(fetch).toHaveBeenCalledTimes(times);
  });

  test('the address book offers another try after a failed load, and deletes the confirmed address even when the list has changed meanwhile', async () => {
    const [a, b, c] = ['a', 'b', 'c'].map((id) => ({ id, shopify_id: `shop ${id}` }));
    // The first load fails, which brings up "Try Again". Later ones give a and b until the mock is
    // changed below.
    const fetch = jest
      .spyOn(UserApi, 'fetchAddress')
      .mockRejectedValueOnce(new Error('Offline'))
      .mockResolvedValue(answerOf([a, b]));
    const remove = jest.spyOn(UserApi, 'deleteAddress').mockResolvedValue(answerOf(null));
    render(
      <Provider store={store}>
        <AddressListModal modalVisible loggedIn close={jest.fn()} openNewAddress={jest.fn()} />
      </Provider>,
    );
    fireEvent.press(await screen.findByText('Try Again'));
    // The store has the newest first, so row 0 is b, and the dialog now asks about b.
    fireEvent.press(await screen.findByTestId('address_item_0_delete_button'));
    // The next fetch puts c on top, so that row 0 is no longer b while the dialog waits. Every
    // fetch after it fails.
    fetch.mockResolvedValueOnce(answerOf([a, b, c])).mockRejectedValue(new Error('Offline'));
    await act(() => refreshAddresses());
    const [, , buttons] = jest.mocked(showDialog).mock.lastCall!;
    act(() => void buttons.find(({ text }) => text === 'Delete')?.onPress?.());
    expect(remove.mock.calls).toEqual([[{ address_shopify_id: 'shop b' }]]);
    // As no later fetch succeeds, b can't have left through a fresh list from the server: the
    // deletion itself must remove it from the store.
    await waitFor(() => expect(ids()).toEqual(['c', 'a']), { timeout: 15_000 });
  }, 30_000);

  test('an address whose deletion got no answer leaves the list when the shop has deleted it', async () => {
    // The first answer has both addresses and the later ones lack b, as if the shop had carried
    // out the deletion although its answer got lost.
    jest
      .spyOn(UserApi, 'fetchAddress')
      .mockResolvedValueOnce(answerOf([{ id: 'a' }, { id: 'b' }]))
      .mockResolvedValue(answerOf([{ id: 'a' }]));
    jest.spyOn(UserApi, 'deleteAddress').mockRejectedValue(new RequestError('Timeout'));
    // Uses up the answer with both addresses, so that b is in the store as row 0 before the
    // address book is drawn.
    await refreshAddresses();
    render(
      <Provider store={store}>
        <AddressListModal modalVisible loggedIn close={jest.fn()} openNewAddress={jest.fn()} />
      </Provider>,
    );
    fireEvent.press(await screen.findByTestId('address_item_0_delete_button'));
    const [, , buttons] = jest.mocked(showDialog).mock.lastCall!;
    act(() => void buttons.find(({ text }) => text === 'Delete')?.onPress?.());
    // The deletion ended in an error, so it takes another look at the shop's list for b to leave.
    await waitFor(() => expect(ids()).toEqual(['a']), { timeout: 15_000 });
  }, 30_000);
});
