import type {CartItem} from '@/store/cart/types';
import type {SimpleDialogContent} from '@/store/dialog/simple';
import type {RootState} from '@/store/types';

import type {ForcedResponse} from '../sandbox/country';
import type {Item} from '../sandbox/pricing/cart';

import {PRICES} from './priceRequests';
import {keepGuest, keepMember} from './session';
import {withApp} from './withApp';

const CENTRO = 11;

export const ADDRESS = {
  textAddress: 'Gran Vía 1',
  formattedAddress: 'Gran Vía 1, Madrid',
  latitude: 40.42,
  longitude: -3.7,
  region: 'Madrid',
  commune: 'Madrid',
  googlePlaceId: 'place',
  servedBy: CENTRO,
};

interface SentBody {
  with_loyalties: boolean;
  shopping_cart: {store_id: number; dispatch_method: string; items: Item[]; coupon?: string; gift_card?: string};
}

const start = (load?: () => void) =>
  withApp('es', () => {
    load?.();
    return {
      analytics: require('@/platform/analytics') as typeof import('@/platform/analytics'),
      service: require('@/store/cart/service') as typeof import('@/store/cart/service'),
      catalogue: require('@/store/dialog/catalogue') as typeof import('@/store/dialog/catalogue'),
    };
  });

type App = Awaited<ReturnType<typeof start>>;

/** Starts the app on a store's menu, in Spain, where the sandbox's prices are small numbers. */
const openShop = async (app: App) => {
  const {store, auth, creators, analytics, catalogue, service} = app.restart();
  const {dispatch, getState} = store;

  await dispatch(creators.delivery.setStoreFromLinkParams(CENTRO));
  await dispatch(creators.delivery.setDeliveryType('qz_delivery'));
  await dispatch(creators.menu.getMenu());
  await dispatch(creators.auth.setActiveAddress(ADDRESS));
  dispatch(creators.nav.reset('Home'));

  const lines = () => getState().cart.prices.items;
  const requests = () => app.control.received({path: PRICES});

  return {
    dispatch,
    getState,
    creators,
    catalogue,
    cart: creators.cart,
    control: app.control,
    device: app.device,
    logEvent: jest.spyOn(analytics, 'logEvent'),
    lines,
    requests,
    /** Each line as "quantity x id". */
    contents: () => lines().map(line => `${line.quantity ?? 1}x${line.menuableId ?? line.offerId ?? 'gift'}`),
    fill: (...items: CartItem[]) => dispatch(creators.cart.replaceCartItems(items)),
    sent: async () => (await requests()).map(({body}) => (body as SentBody).shopping_cart),
    /** The next price request gets this response. */
    force: (response: Partial<ForcedResponse>) => app.control.force({path: PRICES, ...response}),
    message: () => (getState().dialog.dialogs[0]?.dialogContent as SimpleDialogContent | undefined)?.message,
    stored: () => service.getCart() as Promise<RootState['cart'] | null>,
    signIn: async (as: 'member' | 'guest' = 'member') => {
      await (as === 'member' ? keepMember : keepGuest)(auth.authService);
      await dispatch(creators.auth.getUserInfo());
      await dispatch(creators.auth.setActiveAddress(ADDRESS));
    },
  };
};

export type Shop = Awaited<ReturnType<typeof openShop>>;

/**
 * Gives each test of the file a fresh app with an empty cart. The result restarts the app on the same device. Require a
 * screen's thunks in `load`, so that they share the app's modules.
 */
export const withCart = (onOpen: (shop: Shop) => void, load?: () => void) => {
  let app: App;
  const restart = async () => onOpen(await openShop(app));

  beforeAll(async () => {
    app = await start(load);
  });
  afterAll(() => app.close());
  beforeEach(async () => {
    await app.clear();
    await restart();
  });
  return restart;
};
