import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import '@/config/i18n';
import {WINDOW_HEIGHT, WINDOW_WIDTH} from '@/config/device';
import {strings} from '@/config/texts/home';
import {bugsnagClient} from '@/platform/monitoring';
import {reduxStore} from '@/store';
import nav from '@/store/nav/actions';
import {getCurrentRouteName} from '@/store/nav/model';

import {AppNavigator} from './AppNavigator';

const metrics = {
  frame: {x: 0, y: 0, width: WINDOW_WIDTH, height: WINDOW_HEIGHT},
  insets: {top: 0, right: 0, bottom: 0, left: 0},
};

const failure = new Error('No price');
const broken = new Set<string>();

const MockContent = ({name}: {name: string}) => {
  if (broken.has(name)) throw failure;
  return <Text>{`Content of ${name}`}</Text>;
};

jest.mock('./screens', () => {
  const screens: Record<string, unknown> = {Modal: require('@/app/screens/ModalScreen').default};
  return {screenOf: (name: string) => (screens[name] ??= () => <MockContent name={name} />)};
});

const go = (action: Parameters<typeof reduxStore.dispatch>[0]) => {
  act(() => void reduxStore.dispatch(action));
  act(() => jest.runAllTimers());
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
const shown = () => getCurrentRouteName(reduxStore.getState().nav);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(bugsnagClient, 'notify').mockClear();
  broken.clear();
  reduxStore.dispatch(nav.reset('Home'));
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={reduxStore}>
        <AppNavigator />
      </Provider>
    </SafeAreaProvider>,
  );
});

it('confines an error to its tab, reports it, and lets the customer try again', () => {
  broken.add('Promotions');
  go(nav.navigate('Promotions'));
  expect(screen.getByText(strings.ERROR_TITLE())).toBeVisible();
  expect(screen.getAllByRole('tab')).not.toHaveLength(0);
  expect(jest.mocked(bugsnagClient.notify).mock.calls).toEqual([[failure]]);

  broken.clear();
  press(strings.TRY_AGAIN());
  expect(screen.getByText('Content of Promotions')).toBeVisible();
});

it.each([
  ['TermsAndConditions', 'Volver'],
  ['SignUp', 'Volver'],
  ['PasswordlessLogin', 'Volver'],
  ['CheckOrder', 'Cerrar'],
] as const)('leaves a way out of %s when it fails to render', (name, wayOut) => {
  broken.add(name);
  go(nav.navigate(name));
  expect(screen.getByText(strings.ERROR_TITLE())).toBeTruthy();

  press(wayOut);
  expect(shown()).toBe('Menu');
});

it('keeps the header of a card whose content fails, and shows the next content', () => {
  broken.add('halves');
  go(nav.navigate('Modal', {content: <MockContent name="halves" />, wrapperModalProps: {title: 'Mitades'}}));
  expect(screen.getByText('Mitades')).toBeTruthy();
  expect(screen.getByText(strings.ERROR_TITLE())).toBeTruthy();

  go(nav.navigate('Modal', {content: <MockContent name="sizes" />}));
  expect(screen.getByText('Content of sizes')).toBeTruthy();
});
