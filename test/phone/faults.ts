import {readFileSync} from 'node:fs';

import {Platform, StyleSheet} from 'react-native';
import type {ReactTestRendererJSON as Rendered} from 'react-test-renderer';

import {brandFonts} from '@/app/styles/brandFonts';

const STYLE_NAMES = {
  ...require('react-native/Libraries/Components/View/ReactNativeStyleAttributes').default,
  // The navigation library sets it on every card, for browsers.
  visibility: true,
};
const ROLES = readFileSync(
  require.resolve('react-native/ReactAndroid/src/main/java/com/facebook/react/uimanager/ReactAccessibilityDelegate.kt'),
  'utf8',
).match(/enum class AccessibilityRole \{([^;]*);/)![1]!;

const isAndroid = Platform.OS === 'android';
const isText = (type: string) => /Text|TSpan/.test(type);
const NUMBER_PADS = ['numeric', 'number-pad', 'decimal-pad', 'phone-pad'];

/** A phone draws nothing above a text's first line, and an iPhone takes what a low line lacks from its top. */
const cutsAccents = ({textTransform, fontSize, lineHeight, paddingTop = 0}: Record<string, any>, text: string) =>
  /[À-Ý]/.test(textTransform === 'uppercase' ? text.toUpperCase() : text) && lineHeight + paddingTop < 1.1 * fontSize;

/** The matching elements of a tree, without those of a modal in it, whose window has a keyboard of its own. */
const findAll = (matches: (node: Rendered) => unknown, node: Rendered): Rendered[] => [
  ...(matches(node) ? [node] : []),
  ...(node.children ?? []).flatMap(child =>
    typeof child === 'string' || child.type === 'Modal' ? [] : findAll(matches, child),
  ),
];

/** With the keyboard open, a scroll view takes the first press to close it, unless it and those around it are told not to. */
const losesPress = (form: Rendered) =>
  /ScrollView$/.test(form.type) &&
  findAll(({type}) => type === 'TextInput', form).length > 0 &&
  findAll(({type}) => /ScrollView$/.test(type), form).some(
    scroller =>
      !/handled|always/.test(scroller.props.keyboardShouldPersistTaps) &&
      findAll(({props}) => props.onClick, scroller).length > 0,
  );

const faultsOf = (node: Rendered): (string | false)[] => {
  const {type, props, children} = node;
  const style = type.startsWith('RNSVG') ? {} : (StyleSheet.flatten(props.style) ?? {});
  const role = props.accessibilityRole;
  const isBold = style.fontWeight === 'bold' || Number(style.fontWeight) >= 700;
  const isLoadedFont = brandFonts.some(({family}) => family === style.fontFamily);

  return [
    /^[a-z]/.test(type) && `<${type}> is a browser's element`,
    ...Object.keys(style).map(name => !(name in STYLE_NAMES) && `phones have no style "${name}"`),
    isAndroid && !!role && !ROLES.split(/\W+/).includes(role.toUpperCase()) && `Android crashes on the role "${role}"`,
    // A font that is loaded at run time is registered for the normal weight only.
    isAndroid && isBold && isLoadedFont && `Android renders a bold "${style.fontFamily}" in the system font`,
    !isAndroid &&
      NUMBER_PADS.includes(props.keyboardType) &&
      !props.inputAccessoryViewButtonLabel &&
      `an iPhone labels the button over the keyboard of "${props.accessibilityLabel}" in English`,
    losesPress(node) && 'the first press beside a text field only closes the keyboard',
    isText(type) && cutsAccents(style, String(children)) && `phones cut off the accents of "${children}"`,
    ...(children ?? []).flatMap(child =>
      typeof child === 'string' ? child !== '' && !isText(type) && `"${child}" is outside a <Text>` : faultsOf(child),
    ),
  ];
};

/** What a phone refuses or renders wrongly, though a browser and the test renderer accept it. */
export const findFaults = (tree: Rendered | Rendered[] | null): string[] => [
  ...new Set(
    [tree ?? []]
      .flat()
      .flatMap(faultsOf)
      .filter(fault => fault !== false),
  ),
];
