import {fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';

import '@/config/i18n';

import {SquareBox} from '@/app/components/SquareCheckbox';
import {useFlag} from '@/app/useFlag';

import {type CheckboxItem, CustomCheckboxList, type Props} from '.';

jest.mock('@/app/useFlag', () => ({useFlag: jest.fn()}));
jest.mock('@/app/components/SquareCheckbox', () => ({SquareBox: jest.fn(() => null)}));

const olive = {id: 1, name: 'Aceituna'};
const ham = {id: 2, name: 'Jamón', isDefaultIngredient: true};
const corn = {id: 3, name: 'Choclo', isDefaultIngredient: true};

const onChange = jest.fn();

/** Like the form, it rebuilds its items and its handler on every change. */
const Section = ({selected: first = [], ...props}: Partial<Props<CheckboxItem>>) => {
  const [selected, setSelected] = useState(first);
  return (
    <CustomCheckboxList
      category="meat"
      enabledTooltip
      enabledTooltipSide="left"
      items={[{...olive}, {...ham}, {...corn}]}
      multiOption
      onChange={(...report) => {
        setSelected(report[1]);
        onChange(...report);
      }}
      selected={selected}
      {...props}
    />
  );
};

const press = (role: string, name: string) => fireEvent.press(screen.getByRole(role, {name}));
const chosen = () =>
  onChange.mock.lastCall?.[1].map(({name, side, quantity}: CheckboxItem) => `${name} ${side} ${quantity}`);

beforeEach(() => {
  onChange.mockClear();
  jest.mocked(useFlag).mockReturnValue(false);
});

it('adds, doubles and removes an ingredient on its own half only', () => {
  render(<Section selected={[{...olive, side: 'right', quantity: 1}]} />);
  press('checkbox', 'Aceituna');
  press('radio', 'Normal');
  expect(onChange).toHaveBeenCalledTimes(1);

  press('radio', 'Doble');
  expect(chosen()).toEqual(['Aceituna right 1', 'Aceituna left 2']);
  expect(onChange).toHaveBeenLastCalledWith(true, expect.anything(), 'meat', 'left');

  press('checkbox', 'Aceituna');
  expect(chosen()).toEqual(['Aceituna right 1']);
  press('checkbox', 'Aceituna');
  expect(screen.getByRole('radio', {name: 'Normal'})).toBeChecked();
});

it('re-renders only the pressed row', () => {
  render(<Section />);
  jest.mocked(SquareBox).mockClear();
  press('checkbox', 'Jamón');
  expect(SquareBox).toHaveBeenCalledTimes(1);
});

it("keeps the rest of the recipe when one ingredient of a disabled list is removed, and hides what's locked", () => {
  jest.mocked(useFlag).mockReturnValue(true);
  render(<Section disabled selected={[ham, corn].map(item => ({...item, side: 'left', quantity: 1}))} />);
  expect(screen.queryByText('Aceituna')).toBeNull();
  press('checkbox', 'Jamón');
  expect(chosen()).toEqual(['Choclo left 1']);
});

it('chooses the default once, on a half that has no choice yet', () => {
  const props = {items: [olive, ham], defaultValue: ham, enabledTooltipSide: 'left', onChange} as const;
  const {rerender} = render(<CustomCheckboxList {...props} selected={[{...olive, side: 'right', quantity: 1}]} />);
  expect(chosen()).toEqual(['Aceituna right 1', 'Jamón left 1']);

  rerender(<CustomCheckboxList {...props} selected={[]} />);
  expect(onChange).toHaveBeenCalledTimes(1);
});
