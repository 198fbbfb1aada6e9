import {fireEvent, render, screen} from '@testing-library/react-native';
import {StyleSheet} from 'react-native';

import {colors} from '@/app/styles';

import {customButtonStyles as styles} from './styles';

import {CustomButton} from '.';

const look = () => StyleSheet.flatten(screen.getByRole('button', {hidden: true}).props.style);

it.each([
  ['a primary button', {primaryBtn: true}, {...styles.primaryBtn, height: 50}, colors.white],
  ['a borderless one', {borderless: true}, {backgroundColor: 'transparent', height: 30}, colors.success500],
  ['a disabled one', {disabled: true, primaryBtn: true}, {backgroundColor: colors.alto, borderWidth: 0}, colors.white],
  ['an error handed on to its text', {error: true}, {height: 50}, colors.error500],
])('renders %s', (_, props, buttonLook, color) => {
  render(<CustomButton {...props} title="Seguir" onPress={jest.fn()} />);

  expect(look()).toMatchObject(buttonLook);
  expect(StyleSheet.flatten(screen.getByText('Seguir').props.style).color).toBe(color);
});

it.each(['disabled', 'loading', 'hidden'])('does nothing while it is %s', state => {
  const onPress = jest.fn();
  render(<CustomButton {...{[state]: true}} title="Seguir" onPress={onPress} />);

  fireEvent.press(screen.getByRole('button', {hidden: true}));

  expect(onPress).not.toHaveBeenCalled();
});
