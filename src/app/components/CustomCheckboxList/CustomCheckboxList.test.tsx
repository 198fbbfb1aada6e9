import {fireEvent, render, screen, userEvent, within} from '@testing-library/react-native';
import {type ComponentProps, type PropsWithChildren, useState} from 'react';

import '@/config/i18n';

import {useFlag} from '@/app/useFlag';

import {type CheckboxItem, CustomCheckboxList} from '.';

jest.mock('@/app/useFlag', () => ({useFlag: jest.fn(() => false)}));
// The real one waits for a layout, which never comes here.
jest.mock('@/app/components/Tooltip', () => ({
  Tooltip: ({visible, children}: PropsWithChildren<{visible: boolean}>) => visible && children,
}));

const olive = {id: 1, name: 'Aceituna', category: 'vegetables'};
const ham = {id: 2, name: 'Jamón', category: 'meat', base: true};
const cheese = {id: 3, name: 'Queso', category: 'cheese', unavailableForHalves: true};

type Props = Partial<ComponentProps<typeof CustomCheckboxList<CheckboxItem>>>;

const onChange = jest.fn();

/** Passes every reported selection back in, as screens do. */
const Section = ({selected: first = [], ...props}: Props) => {
  const [selected, setSelected] = useState(first);
  return (
    <CustomCheckboxList
      items={[olive, ham, cheese]}
      onChange={(...report) => {
        setSelected(report[1]);
        onChange(...report);
      }}
      selected={selected}
      {...props}
    />
  );
};

const box = (name: string) => screen.getByRole('checkbox', {name});
const press = (name: string) => fireEvent.press(box(name));
const chosen = () =>
  onChange.mock.lastCall?.[1].map(({name, side, quantity}: CheckboxItem) => `${name} ${side} ${quantity}`);

beforeEach(() => onChange.mockClear());

it('keeps its own selection when uncontrolled, and never loses the only one', () => {
  render(<CustomCheckboxList items={[olive, {...ham, priceModifier: true, delta: 990}]} onChange={onChange} />);
  fireEvent.press(screen.getByRole('radio', {name: 'Aceituna'}));
  fireEvent.press(screen.getByRole('radio', {name: 'Aceituna'}));
  expect(onChange).toHaveBeenCalledTimes(1);

  const priced = screen.getByRole('radio', {name: /^Jamón\*/});
  fireEvent.press(priced);
  expect(priced).toBeChecked();
  expect(screen.getByRole('radio', {name: 'Aceituna'})).not.toBeChecked();
});

it('chooses by a slow press, too', async () => {
  render(<Section />);

  await userEvent.longPress(screen.getByRole('radio', {name: 'Aceituna'}), {duration: 600});

  expect(screen.getByRole('radio', {name: 'Aceituna'})).toBeChecked();
});

it('selects the default again when the customer clears the last choice', () => {
  render(<Section defaultValue={ham} multiOption />);
  expect(onChange.mock.calls).toEqual([[false, [expect.objectContaining(ham)], undefined, expect.anything()]]);

  press('Jamón');
  expect(onChange).toHaveBeenCalledTimes(3);
  expect(box('Jamón')).toBeChecked();
});

it('leaves the default where the customer has put it', () => {
  render(<Section defaultValue={ham} enabledTooltip multiOption selected={[{...ham, side: 'left', quantity: 2}]} />);
  expect(onChange).not.toHaveBeenCalled();
  expect(box('Jamón, Mitad 1 x2')).toBeChecked();
});

it('adds an ingredient to one half and leaves the other alone', () => {
  render(<Section enabledTooltipSide="right" multiOption selected={[{...olive, side: 'left'}]} />);
  expect(screen.queryByText('Queso')).toBeNull();
  expect(box('Aceituna')).not.toBeChecked();

  press('Aceituna');
  expect(chosen()).toEqual(['Aceituna left undefined', 'Aceituna right 1']);
  press('Aceituna');
  expect(chosen()).toEqual(['Aceituna left undefined']);
});

it('offers no double portion of a recipe that an order can’t double', () => {
  const items = [{...olive, isDefaultIngredient: true}];
  render(<Section enabledTooltip items={items} multiOption singleDefaults />);
  fireEvent(box('Aceituna'), 'longPress');
  expect(box('x2')).toBeDisabled();
});

it('opens no choice of sides for what only a whole pizza can have', () => {
  render(<Section enabledTooltip multiOption />);
  fireEvent(box('Queso'), 'longPress');
  expect(onChange).not.toHaveBeenCalled();
  expect(screen.queryByText('x2')).toBeNull();
});

it.each<[string, Props, string[]]>([
  ['paused', {paused: true}, []],
  ['disabled', {disabled: true, items: [olive, {...ham, isDefaultIngredient: true}]}, ['Jamón']],
  ['with one enabled item', {enabledItems: [olive]}, ['Aceituna']],
  ['with a choice for good', {selected: [{...olive, preselected: true}], items: [olive, ham]}, ['Jamón']],
])('accepts only the allowed presses when %s', (_, props, enabled) => {
  render(<Section multiOption {...props} />);
  const names = screen
    .getAllByRole('checkbox')
    .filter(({props: {accessibilityState}}) => !accessibilityState.disabled)
    .map(element => within(element).getByText(/\w/).props.children);
  expect(names).toEqual(enabled);
  expect(screen.queryAllByRole('checkbox', {checked: true})).toEqual([]);
});

it('hides what is disabled in the newer builder', () => {
  jest.mocked(useFlag).mockReturnValue(true);
  render(<Section enabledItems={[olive]} multiOption />);
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
});
