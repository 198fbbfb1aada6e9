import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Animated, StyleSheet} from 'react-native';

import {colors} from '@/app/styles';

import {CustomText} from '../CustomText';

import {Text} from '.';

const lookOf = (element: React.ReactElement) => {
  render(element);
  return StyleSheet.flatten(screen.getByText('Pizza').props.style);
};

it.each([
  ['nothing', <Text key="">Pizza</Text>, {fontSize: 16, lineHeight: 24, color: colors.grey500}],
  [
    'a font and a shade',
    <Text key="" mHeading basil500>
      Pizza
    </Text>,
    {fontSize: 23, lineHeight: 34.5, fontWeight: '500', textTransform: 'uppercase', color: colors.basil500},
  ],
  [
    'a shade written before the font',
    <Text key="" basil500 xsBodyBold>
      Pizza
    </Text>,
    {fontWeight: '700', color: colors.basil500},
  ],
  [
    'a variant over a shade',
    <Text key="" heading grey500>
      Pizza
    </Text>,
    {fontWeight: '500', color: colors.grey900},
  ],
  [
    'two fonts',
    <Text key="" mHeading xsBody>
      Pizza
    </Text>,
    {fontSize: 16, fontWeight: '400'},
  ],
  [
    'a style of its own',
    <Text key="" primary style={{color: 'red'}}>
      Pizza
    </Text>,
    {color: 'red'},
  ],
])('renders a newer text with %s', (_, element, look) => {
  expect(lookOf(element)).toMatchObject(look);
});

it.each([
  ['nothing', <CustomText key="">Pizza</CustomText>, {fontSize: 16, color: colors.doveGray}],
  [
    'a colour after the font',
    <CustomText key="" white title>
      Pizza
    </CustomText>,
    {fontSize: 18, fontWeight: '700', color: colors.white},
  ],
  [
    'a font after the colour',
    <CustomText key="" modalTitle white>
      Pizza
    </CustomText>,
    {color: colors.boulder},
  ],
  [
    'capitals that a later font takes back',
    <CustomText key="" delta uppercase>
      Pizza
    </CustomText>,
    {textTransform: 'none'},
  ],
  [
    'a colour name',
    <CustomText key="" delta oceanGreen>
      Pizza
    </CustomText>,
    {color: colors.oceanGreen},
  ],
])('renders an older text with %s', (_, element, look) => {
  expect(lookOf(element)).toMatchObject(look);
});

it.each([
  ['newer', Text],
  ['older', CustomText],
])('keeps the designed size of a %s text, whatever its text properties say', (_, Component) => {
  render(<Component textProps={{allowFontScaling: true, style: {fontSize: 90}, numberOfLines: 2}}>Pizza</Component>);

  const {props} = screen.getByText('Pizza');
  expect(props).toMatchObject({allowFontScaling: false, maxFontSizeMultiplier: 1.25, numberOfLines: 2});
  expect(StyleSheet.flatten(props.style).fontSize).toBe(16);
});

it.each([
  ['newer', Text],
  ['older', CustomText],
])('follows an animated value in the style of a %s text', (_, Component) => {
  const opacity = new Animated.Value(0);
  render(
    <Component animated style={{opacity}}>
      Pizza
    </Component>,
  );

  act(() => opacity.setValue(0.5));

  expect(StyleSheet.flatten(screen.getByText('Pizza').props.style).opacity).toBe(0.5);
});

it('is a button when it can be pressed', () => {
  const onPress = jest.fn();
  render(<Text onPress={onPress}>Pizza</Text>);

  fireEvent.press(screen.getByRole('button', {name: 'Pizza'}));

  expect(onPress).toHaveBeenCalledTimes(1);
});
