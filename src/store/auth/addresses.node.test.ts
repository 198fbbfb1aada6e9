import {getOpenScreens, keepMember} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

let {store, creators, auth} = {} as StartedApp;
const app = withFreshApp(started => ({store, creators, auth} = started));

const state = () => store.getState().auth;
const place = (textAddress: string) => ({
  textAddress,
  latitude: -33.45,
  longitude: -70.66,
  region: 'Santiago',
  commune: 'Centro',
  googlePlaceId: 'p1',
});
const names = (addresses: {textAddress?: string | null}[]) => addresses.map(({textAddress}) => textAddress);

describe('the address that orders go to', () => {
  it('is offered again, the newest four of them', async () => {
    for (const text of ['A', 'B', 'C', 'B', 'D', 'E'])
      await store.dispatch(creators.auth.setActiveAddress(place(text)));
    expect(names(state().recentAddresses)).toEqual(['E', 'D', 'B', 'C']);

    // The ghost store has no address to offer.
    await store.dispatch(creators.auth.setActiveAddress(place('')));
    expect(names(state().recentAddresses)).toEqual(['E', 'D', 'B', 'C']);
    await store.dispatch(creators.auth.getRecentAddresses(7));
    expect(state().recentAddresses).toEqual([]);
  });

  it('is known at the next start', async () => {
    await store.dispatch(creators.auth.setActiveAddress(place('A')));
    app.restart();
    await store.dispatch(creators.auth.getActiveAddress());
    expect(state().activeAddress).toEqual(place('A'));
  });

  it('is not taken up when no order can go there', async () => {
    await store.dispatch(creators.auth.setActiveAddress({...place('A'), googlePlaceId: null}));
    app.restart();
    await store.dispatch(creators.auth.getActiveAddress());
    expect(state().activeAddress).toEqual({});
  });
});

describe('the addresses of a member', () => {
  const form = {
    address: 'Norte 100',
    latitude: -33.37,
    longitude: -70.66,
    region: 'Santiago',
    commune: 'Norte',
    googlePlaceId: 'p2',
    apartmentDetails: '1',
    dispatchNote: '',
  };

  beforeEach(async () => {
    await keepMember(auth.authService);
    await store.dispatch(creators.auth.getUserInfo());
    await until(() => state().currentUser);
    await store.dispatch(creators.auth.getUserAddresses());
    store.dispatch(creators.nav.reset('Home'));
    store.dispatch(creators.nav.navigate('HandleAddress'));
  });

  const open = () => getOpenScreens(store.getState().nav).at(-1);

  it('are listed with the kinds that are free', async () => {
    expect(state().addresses).toMatchObject([
      {id: 201, kind: 'home', latitude: expect.any(Number), formattedAddress: expect.stringContaining('Central 742')},
      {id: 202, kind: 'work'},
    ]);
    expect(state().enabledAddressKinds).toEqual(['couple', 'other']);

    // A saved address isn't a recent one.
    await store.dispatch(creators.auth.setActiveAddress(state().addresses[0]!));
    expect(state().recentAddresses).toEqual([]);
  });

  it('can be added, changed and deleted', async () => {
    await store.dispatch(creators.auth.createAddress({...form, kind: 'couple'}));
    const [, , created] = state().addresses;
    expect(created).toMatchObject({kind: 'couple', textAddress: 'Norte 100', latitude: -33.37});
    expect(state()).toMatchObject({
      currentUser: {name: 'Ana Prueba', address: {id: created!.id}},
      currentUserLoading: false,
    });
    expect(state().enabledAddressKinds).toEqual(['other']);
    expect(open()).toBe('Home > Menu');

    await store.dispatch(creators.auth.updateAddress({...form, id: 201, kind: 'home'}));
    expect(names(state().addresses)).toEqual([state().addresses[0]!.textAddress, 'Norte 100', 'Norte 100']);
    expect(state().addresses.map(({id}) => id)).toEqual([202, created!.id, 201]);

    await Promise.all([201, 202].map(id => store.dispatch(creators.auth.deleteAddress({id}))));
    expect(state().addresses.map(({id}) => id)).toEqual([created!.id]);
    expect([...state().enabledAddressKinds].sort()).toEqual(['home', 'other', 'work']);
    expect(state().removeAddressLoading).toBe(false);
  });

  it.each<[string, string, () => Promise<unknown>]>([
    ['added', 'POST', () => store.dispatch(creators.auth.createAddress(form))],
    ['changed', 'PATCH', () => store.dispatch(creators.auth.updateAddress({...form, id: 201}))],
    ['deleted', 'DELETE', () => store.dispatch(creators.auth.deleteAddress({id: 201}))],
  ])('stay as they are when one cannot be %s, and the customer is told', async (_name, method, act) => {
    const before = state().addresses;
    await app.control.force({method, path: method === 'POST' ? '/addresses' : '/addresses/*', error: 1001});
    await act();

    await until(() => !state().addressesLoading);
    expect(state().addresses).toEqual(before);
    expect(open()).toBe('HandleAddress');
    expect(store.getState().dialog.dialogs).toHaveLength(1);
  });

  it.each<[string, () => Promise<unknown>, string[]]>([
    [
      'have what was added',
      () => store.dispatch(creators.auth.createAddress({...form, kind: 'other'})),
      ['home', 'work', 'other'],
    ],
    ['lack what was deleted', () => store.dispatch(creators.auth.deleteAddress({id: 201})), ['work']],
  ])('%s while an older list was on its way', async (_name, act, kinds) => {
    await app.control.force({path: '/addresses', method: 'GET', run: true, delay_ms: 700});
    const late = store.dispatch(creators.auth.getUserAddresses());
    await act();
    await late;
    await until(() => !state().addressesLoading);

    expect(state().addresses.map(({kind}) => kind)).toEqual(kinds);
  });

  it.each([
    ['dropped', {drop: true}],
    ['a 504', {status: 504}],
  ])('show what has been saved or deleted even so when the response is %s', async (_name, forced) => {
    await store.dispatch(creators.auth.setActiveAddress(state().addresses[0]!));
    await app.control.force({method: 'DELETE', path: '/addresses/201', run: true, ...forced});
    await store.dispatch(creators.auth.deleteAddress({id: 201}));
    await until(() => state().activeAddress.id === undefined);
    expect(state().addresses.map(({kind}) => kind)).toEqual(['work']);

    await app.control.force({method: 'POST', path: '/addresses', run: true, ...forced});
    await store.dispatch(creators.auth.createAddress({...form, kind: 'home'}));
    expect(open()).toBe('Home > Menu');
    expect(state().addresses).toHaveLength(2);
    expect([...state().enabledAddressKinds].sort()).toEqual(['couple', 'other']);
  });

  describe('that orders go to', () => {
    const home = () => state().addresses.find(({id}) => id === 201)!;
    const details = {apartmentDetails: '7C', dispatchNote: 'Portón'};
    beforeEach(() => store.dispatch(creators.auth.setActiveAddress(home())));

    it('change with the saved one', async () => {
      const {textAddress, ...saved} = home();
      await store.dispatch(creators.auth.updateAddress({...saved, address: textAddress!, ...details}));
      expect(state().activeAddress).toMatchObject({id: 201, textAddress, ...details});

      await store.dispatch(creators.auth.updateAddress({...saved, ...form}));
      expect(state().activeAddress).toMatchObject({id: 201, textAddress: 'Norte 100'});
      await until(async () => (await app.control.received({path: '/stores/delivery'})).length);
    });

    it.each([
      ['has failed', {status: 500}],
      ['is slow', {delay_ms: 1000}],
    ])(
      'have their pizzas from the store nearby once they have moved, also if the first search %s',
      async (_name, fault) => {
        const {delivery} = creators;
        const inForce = () => [state().activeAddress.textAddress, store.getState().delivery.selectedStore?.id];
        await store.dispatch(delivery.setStoreFromLinkParams(11));
        store.dispatch(delivery.setDeliveryType('qz_delivery'));
        await app.control.force({path: '/stores/delivery', ...fault});
        const {textAddress: _former, ...saved} = home();
        await store.dispatch(creators.auth.updateAddress({...saved, ...form}));
        await until(async () => (await app.control.received({path: '/stores/delivery'})).length);

        store.dispatch(creators.nav.navigate('CheckOrder'));
        await store.dispatch(delivery.confirmOpenStore());
        expect(inForce()).toEqual(['Norte 100', 12]);

        await store.dispatch(creators.auth.logout());
        expect(inForce()).toEqual(['Norte 100', 12]);
        await app.control.force({path: '/stores/delivery', status: 500});
        await store.dispatch(delivery.confirmOpenStore());
        expect(inForce()).toEqual(['Norte 100', 12]);
      },
    );

    it('are not taken for those of the former store after a restart, once they have moved', async () => {
      await app.control.force({path: '/stores/delivery', status: 500, times: 0});
      const {textAddress: _former, ...saved} = home();
      await store.dispatch(creators.auth.updateAddress({...saved, ...form}));

      app.restart();
      await store.dispatch(creators.auth.getActiveAddress(11));
      expect(state().activeAddress).toMatchObject({textAddress: 'Norte 100', servedBy: 0});
    });

    it('go on as a plain address once the saved one is deleted', async () => {
      const {textAddress} = home();
      await store.dispatch(creators.auth.deleteAddress({id: 201}));

      expect(state().activeAddress).toMatchObject({textAddress, apartmentDetails: expect.any(String)});
      expect(state().activeAddress).not.toHaveProperty('id');
      expect(state().activeAddress).not.toHaveProperty('kind');
    });

    it('are not offered as recent ones too after a restart', async () => {
      await store.dispatch(creators.delivery.setStoreFromLinkParams(11));
      app.restart();
      await store.dispatch(creators.auth.initialLoading());
      await until(() => state().addresses.length);

      expect(state().activeAddress.id).toBe(201);
      expect(state().recentAddresses).toEqual([]);
    });
  });

  it('do not close another screen when their response is late', async () => {
    const creating = store.dispatch(creators.auth.createAddress(form));
    store.dispatch(creators.nav.back());
    store.dispatch(creators.nav.navigate('Cart'));
    await creating;
    expect(open()).toBe('Cart');
  });
});
