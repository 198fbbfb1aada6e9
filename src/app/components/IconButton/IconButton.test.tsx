import {fireEvent, render, screen} from '@testing-library/react-native';
import {ActivityIndicator, StyleSheet} from 'react-native';

import {colors} from '@/app/styles';

import {iconButtonStyles as styles} from './styles';

import {IconButton} from '.';

const button = () => screen.getByRole('button');
const look = () => StyleSheet.flatten(button().props.style);
const textLook = () => StyleSheet.flatten(screen.getByText('Seguir').props.style);

it('applies the variants in the order in which they are written', () => {
  const {rerender} = render(<IconButton large primary title="Seguir" />);
  expect(look()).toMatchObject({...styles.primary, ...styles.large, borderRadius: 50});
  expect(textLook()).toMatchObject({fontSize: 19, color: colors.white, textTransform: 'uppercase'});

  rerender(<IconButton primary large title="Seguir" />);
  expect(textLook().color).toBe(colors.grey900);

  rerender(<IconButton primary link title="Seguir" />);
  expect(look()).toMatchObject({backgroundColor: 'transparent', paddingVertical: 0, borderWidth: 0});
  expect(textLook()).toMatchObject({fontSize: 16, color: colors.basil500, textTransform: 'none'});
});

it.each([
  ['disabled', {disabled: true}, styles.primaryDisabled],
  ['loading', {loading: true}, styles.primary],
])('does nothing while %s, and shows it', (_, state, expected) => {
  const onPress = jest.fn();
  render(<IconButton large primary {...state} title="Seguir" onPress={onPress} />);

  fireEvent.press(button());

  expect(onPress).not.toHaveBeenCalled();
  expect(look()).toMatchObject(expected);
  expect(screen.getByRole('button', {name: 'Seguir'})).toBeDisabled();
});

it('shows a spinner in the colour of its text while loading', () => {
  render(<IconButton large secondary loading title="Seguir" />);

  expect(screen.UNSAFE_getByType(ActivityIndicator).props.color).toBe(colors.basil500);
  expect(screen.queryByText('Seguir')).toBeNull();
});

it('is labelled by its title when a glyph replaces it', () => {
  render(<IconButton iconName="add-circle-outline" title="Seguir" />);

  expect(screen.getByRole('button', {name: 'Seguir'})).toBeVisible();
  expect(screen.queryByText('Seguir')).toBeNull();
});
