import nav, {actions} from './actions';
import {getCurrentRouteName, getScreenKey, isShown, type NavigatorState, type RouteState} from './model';
import reducer, {type NavState} from './reducer';

type Step = {type: string};

const go = (...steps: Step[]) => steps.reduce<NavState>(reducer, reducer(undefined, {type: 'start'}));

/** "MainStack(Home(Menu) Cart)": every open route of a stack and the shown one of tabs. */
const describeState = ({routes, index}: NavigatorState): string => {
  const isTabs = routes.some(({name}) => name === 'Menu' || name === 'ActiveOrders');
  const one = ({name, state}: RouteState) => (state ? `${name}(${describeState(state)})` : name);
  return isTabs ? one(routes[index]!) : routes.map(one).join(' ');
};

const home = nav.reset('Home');

describe('navigation state', () => {
  it.each<[string, Step[], string]>([
    ['starts on the loading screen', [], 'MainStack(InitialLoading)'],
    ['shows the first tab after a reset', [home], 'MainStack(Home(Menu))'],
    ['opens a tab by a reset', [nav.reset('Home', undefined, {routeName: 'Profile'})], 'MainStack(Home(Profile))'],
    [
      'opens a screen inside a tab by a reset',
      [nav.reset('Home', undefined, {routeName: 'PastOrders'})],
      'MainStack(Home(Orders(PastOrders)))',
    ],
    ['stacks a screen over the tabs', [home, nav.navigate('Cart')], 'MainStack(Home(Menu) Cart)'],
    [
      'drops the screens above a tab it goes to',
      [home, nav.navigate('Cart'), nav.navigate('Orders')],
      'MainStack(Home(Orders(ActiveOrders)))',
    ],
    ['opens the cart review over everything', [home, nav.navigate('CheckOrder')], 'MainStack(Home(Menu)) CheckOrder'],
    [
      'closes the cart review when a screen below it is asked for',
      [home, nav.navigate('CheckOrder'), nav.navigate('Login')],
      'MainStack(Home(Menu) Login)',
    ],
    [
      'returns to an open screen instead of opening it twice',
      [home, nav.navigate('Login'), nav.navigate('SignUp'), nav.navigate('Login')],
      'MainStack(Home(Menu) Login)',
    ],
    [
      'opens two modals, one above the other',
      [home, nav.navigate('Modal', {content: null}), nav.navigate('NestedModal', {content: null})],
      'MainStack(Home(Menu)) Modal NestedModal',
    ],
    [
      'opens the tabs when one of them is asked for first',
      [nav.reset('Login'), nav.navigate('PastOrders')],
      'MainStack(Login Home(Orders(PastOrders)))',
    ],
    ['ignores a route that nobody registers', [home, nav.navigate('GuestSignUp')], 'MainStack(Home(Menu))'],
    ['goes back one screen', [home, nav.navigate('Cart'), nav.back()], 'MainStack(Home(Menu))'],
    [
      'goes back several screens',
      [home, nav.navigate('Login'), nav.navigate('SignUp'), nav.back({count: 2})],
      'MainStack(Home(Menu))',
    ],
    [
      'goes back to the tab shown before',
      [home, nav.navigate('Profile'), nav.navigate('GiftCard'), nav.back()],
      'MainStack(Home(Profile))',
    ],
    [
      'remembers each tab once',
      [
        home,
        nav.navigate('Profile'),
        nav.navigate('Menu'),
        nav.navigate('GiftCard'),
        nav.back(),
        nav.back(),
        nav.back(),
      ],
      'MainStack(Home(Profile))',
    ],
    ['has nowhere to go back to from the first tab', [home, nav.back()], 'MainStack(Home(Menu))'],
    ['never goes back between the orders', [home, nav.navigate('PastOrders'), nav.back()], 'MainStack(Home(Menu))'],
    [
      'pops to the first screen of the shown stack',
      [home, nav.navigate('EnterAddress'), nav.navigate('FixLocation'), nav.popToTop()],
      'MainStack(Home(Menu))',
    ],
    [
      'pops screens, but never a tab',
      [home, nav.navigate('Profile'), nav.navigate('Cart'), nav.pop({}), nav.pop({})],
      'MainStack(Home(Profile))',
    ],
    ['leaves no modal open after a reset', [home, nav.navigate('CheckOrder'), nav.reset('Login')], 'MainStack(Login)'],
  ])('%s', (_what, steps, expected) => expect(describeState(go(...steps))).toBe(expected));

  it('names the deepest shown route', () => {
    expect(getCurrentRouteName(go(home, nav.navigate('PastOrders')))).toBe('PastOrders');
    expect(getCurrentRouteName(go(home, nav.navigate('CheckOrder')))).toBe('CheckOrder');
    expect(getCurrentRouteName(undefined)).toBeNull();
  });

  it('merges parameters and keeps the others', () => {
    const state = go(
      home,
      nav.navigate('Cart', {overflowHeader: true, gestureResponseDistance: 1}),
      nav.navigate('Cart', {gestureResponseDistance: 2}),
      nav.navigate('Cart', {}),
    );
    expect(state.routes[0]!.state!.routes[1]!.params).toEqual({overflowHeader: true, gestureResponseDistance: 2});
  });

  it('gives the parameters of a reset to every tab, so that the menu finds its link', () => {
    const {routes} = go(nav.reset('Home', {queryParams: {promoId: '7'}})).routes[0]!.state!.routes[0]!.state!;
    expect(routes.every(({params}) => params?.queryParams)).toBe(true);
  });

  it('closes a screen once, however often its button is pressed', () => {
    const open = go(home, nav.navigate('Login'), nav.navigate('SignUp'));
    const {key} = open.routes[0]!.state!.routes[2]!;
    const twice = [nav.back({key}), nav.back({key})].reduce<NavState>(reducer, open);
    expect(describeState(twice)).toBe('MainStack(Home(Menu) Login)');
    expect(isShown(twice, key)).toBe(false);
  });

  it('closes a modal for the screen that opened it, once', () => {
    const open = go(
      home,
      nav.navigate('Cart'),
      nav.navigate('Modal', {content: null}),
      nav.navigate('NestedModal', {content: null}),
    );
    const modal = open.routes[1]!.key;
    const closed = reducer(open, nav.pop({key: modal}));
    expect(describeState(closed)).toBe('MainStack(Home(Menu) Cart) Modal');
    expect(describeState([nav.pop({key: modal}), nav.pop({key: modal})].reduce<NavState>(reducer, closed))).toBe(
      'MainStack(Home(Menu) Cart)',
    );
  });

  it('is in transition only after the root stack shows another route', () => {
    expect(go(home, nav.endTransition(), nav.navigate('Cart')).isTransitioning).toBe(false);
    expect(go(home, nav.endTransition(), nav.navigate('CheckOrder')).isTransitioning).toBe(true);
    expect(go(home, nav.navigate('CheckOrder'), nav.endTransition()).isTransitioning).toBe(false);
  });

  it('keeps its identity when nothing changes, so that nothing re-renders', () => {
    const state = go(home);
    for (const step of [nav.navigate('Menu'), nav.back(), {type: actions.POP_TO_TOP}, {type: 'another'}]) {
      expect(reducer(state, step).routes).toBe(state.routes);
    }
  });
});

it('pushes a route over itself, once for a double press, and goes back through each', () => {
  const step = (currentStep: number) => ({offerId: 501, currentStep, title: 'Combo'});
  const first = go(home, nav.navigate('MakeYourOfferStep', step(0)));
  const push = nav.push(getScreenKey(first), 'MakeYourOfferStep', step(1));

  const second = reducer(reducer(first, push), push);

  expect(describeState(second)).toBe('MainStack(Home(Menu) MakeYourOfferStep MakeYourOfferStep)');
  expect(reducer(second, nav.back()).routes).toEqual(first.routes);
});
