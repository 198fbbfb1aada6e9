import {fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';

import '@/config/i18n';
import {isOffline} from '@/platform/http/connection';
import {bugsnagClient} from '@/platform/monitoring';

import {lazyScreen} from './lazyScreen';

jest.mock('@/platform/http/connection', () => ({isOffline: jest.fn()}));

it.each([
  ['a lost network', true, 'Sin conexión', 0],
  ['a fault', false, /Algo no ha salido bien/, 1],
])('says that %s keeps a screen away, and tries again', async (_name, offline, text, reports) => {
  jest.mocked(isOffline).mockResolvedValue(offline);
  const notify = jest.spyOn(bugsnagClient, 'notify').mockReset();
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('Gone'))
    .mockResolvedValue({default: () => <Text>Menú</Text>});
  const Screen = lazyScreen(load);
  render(<Screen navigation={{} as never} params={{} as never} />);

  await screen.findByText(text);
  expect(notify).toHaveBeenCalledTimes(reports);
  fireEvent.press(screen.getByRole('button', {name: 'Intentar nuevamente'}));

  await screen.findByText('Menú');
});
