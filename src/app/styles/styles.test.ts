import {buildCustomStyles, changeColorOpacity, fontMaker, getCustomStyles, typography} from '.';

it.each([
  [undefined, {fontFamily: 'Forno Sans', fontWeight: '400', fontSize: 16, lineHeight: 24, color: '#333333'}],
  [
    {weight: 'Bold', size: 13},
    {fontFamily: 'FornoSans-Bold', fontWeight: '700', lineHeight: 19.5, color: '#151515'},
  ],
  [
    {weight: 'MediumCondensed', lineHeightFactor: 1},
    {fontFamily: 'FornoSans-MediumCondensed', lineHeight: 16, textTransform: 'uppercase'},
  ],
  [{color: '#ffffff'}, {color: '#ffffff'}],
  [{color: ''}, {color: '#333333'}],
] as const)('makes a font style of %j', (options, style) => {
  expect(fontMaker(options)).toMatchObject(style);
});

it('holds the type scale beside the styles of particular places', () => {
  expect(typography.lHeading).toMatchObject({fontSize: 28, lineHeight: 42, fontWeight: '500'});
  expect(typography.fornoPoints).toMatchObject({fontSize: 35, fontWeight: '700', color: '#2d5d2a'});
  expect(Object.keys(typography)).toHaveLength(134);
});

it.each([
  ['#2d5d2a', 0.5, '#2d5d2a7f'],
  ['#2d5d2a', 0.25, '#2d5d2a3f'],
  ['#2d5d2a', 0.9, '#2d5d2ae5'],
  ['#2d5d2a', 1, '#2d5d2aff'],
  ['#2d5d2a', undefined, '#2d5d2a00'],
  ['#3a7', 0.5, '#33aa777f'],
  ['#2d5d2a', 1.5, '#2d5d2a'],
  ['#2d5d2a', -0.1, '#2d5d2a'],
])('makes %s at an opacity of %s %s', (color, opacity, result) => {
  expect(changeColorOpacity(color, opacity)).toBe(result);
});

describe('styles chosen by props', () => {
  const variants = ['link', 'primary', 'bare'];
  const sheet = {link: {padding: 0, margin: 1}, primary: {padding: 8}, other: {padding: 99}, primaryText: {margin: 5}};

  it('lets the prop written later win in the newer components', () => {
    expect(buildCustomStyles(variants, {link: true, primary: true}, sheet)).toEqual({padding: 8, margin: 1});
    expect(buildCustomStyles(variants, {primary: true, link: true}, sheet)).toEqual({padding: 0, margin: 1});
  });

  it('keeps the order of the list in the older ones', () => {
    expect(getCustomStyles(variants, {primary: true, link: true}, sheet)).toEqual([sheet.link, sheet.primary]);
  });

  it.each([
    ['props that are off', {link: false, primary: 0, bare: ''}],
    ['props outside the list', {other: true}],
    ['variants without a look', {bare: true}],
  ])('skips %s', (_, props) => {
    expect(buildCustomStyles(variants, props, sheet)).toEqual({});
    expect(getCustomStyles(variants, props, sheet)).toEqual([]);
  });

  it('finds the style for a part by its suffix', () => {
    expect(buildCustomStyles(variants, {link: true, primary: true}, sheet, 'Text')).toEqual({margin: 5});
  });
});

it.each([
  [360, 640],
  [640, 360],
])('scales sizes by the sides of a window of %i by %i', (width, height) => {
  jest.isolateModules(() => {
    jest.doMock('@/config/device', () => ({WINDOW_WIDTH: width, WINDOW_HEIGHT: height}));
    const {moderateScale, scale, verticalScale} = require('./scale') as typeof import('./scale');

    expect(scale(16)).toBeCloseTo((16 * 360) / 350);
    expect(verticalScale(16)).toBeCloseTo((16 * 640) / 680);
    expect(moderateScale(125)).toBeCloseTo(125 + 0.5 * ((125 * 360) / 350 - 125));
  });
});
