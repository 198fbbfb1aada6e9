import '../test/phone/mockSystem';

import {act, render} from '@testing-library/react-native';

import {DatePicker} from '@/platform/DatePicker';

import {device} from '../test/phone/device';

it('opens the dialog once however often it re-renders, and reports to the latest callback', async () => {
  let choose!: (result: {action: string; timestamp: number}) => void;
  device.openDateDialog.mockReturnValueOnce(new Promise(resolve => (choose = resolve)));
  const picker = (onChange: () => void) => (
    <DatePicker maximumDate={new Date()} minimumDate={new Date(0)} onChange={onChange} value={new Date()} />
  );
  const onChange = jest.fn();
  const date = new Date(1987, 10, 5);

  render(picker(() => {})).rerender(picker(onChange));
  await act(async () => choose({action: 'dateSetAction', timestamp: date.getTime()}));

  expect(device.openDateDialog).toHaveBeenCalledTimes(1);
  expect(onChange.mock.calls).toEqual([[date]]);
});
