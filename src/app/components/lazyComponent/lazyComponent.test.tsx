import {fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';

import '@/config/i18n';
import {bugsnagClient} from '@/platform/monitoring';

import {lazyComponent} from '.';

it('reports a screen that fails to load, and offers a retry', async () => {
  const notify = jest.spyOn(bugsnagClient, 'notify').mockReset();
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('Gone'))
    .mockResolvedValue({default: () => <Text>Menú</Text>});
  const Screen = lazyComponent(load);
  render(<Screen />);

  await screen.findByText(/Algo no ha salido bien/);
  expect(notify).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('button', {name: 'Intentar nuevamente'}));

  await screen.findByText('Menú');
});

it('shows a spinner while loading is slow, and a loaded component on its first render', async () => {
  let arrive = () => {};
  const Menu = lazyComponent<{title: string}>(
    () => new Promise(resolve => (arrive = () => resolve({default: ({title}) => <Text>{title}</Text>}))),
  );
  render(<Menu title="Menú" />);
  expect(screen.queryByRole('progressbar')).toBeNull();
  await screen.findByRole('progressbar');
  arrive();
  await screen.findByText('Menú');

  render(<Menu title="Pizzas" />);
  expect(screen.getByText('Pizzas')).toBeTruthy();
});
