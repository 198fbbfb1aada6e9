import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {FieldInput} from '@/app/components/FieldParts';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {formatTip, parseTip, stackWords, tidyTip} from '@/app/components/tips/tips';
import {colors, typography} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cart from '@/store/cart/actions';

import {optionStyles} from './styles';
import {strings} from './texts';

const MAX_INPUT_LENGTH = 6;
/** An input does not grow with its text by itself. */
const CHARACTER_WIDTH = 8;

interface Props {
  isSelected: boolean;
  onPress: () => void;
}

/** A button that turns into the field for any other amount. */
export const CustomTipInput = ({isSelected, onPress}: Props) => {
  const dispatch = useDispatch();
  const tip = useSelector(state => state.cart.tip);
  /** The field's text while it is being edited. */
  const [draft, setDraft] = useState<string>();
  // A preset was pressed. The field is gone before it can report losing the focus.
  if (!isSelected && draft !== undefined) setDraft(undefined);

  const startEditing = () => {
    onPress();
    dispatch(cart.setTipValue(null));
    dispatch(cart.setTip(0));
    setDraft('');
  };

  const handleChange = (text: string) => {
    setDraft(tidyTip(text));
    dispatch(cart.setTip(parseTip(text)));
  };

  if (!isSelected) {
    return (
      <Touchable
        accessibilityRole="radio"
        activeOpacity={1}
        aria-checked={false}
        onPress={startEditing}
        style={optionStyles.option}
      >
        <Text xxsBody style={optionStyles.text}>
          {stackWords(strings.ANOTHER_AMOUNT())}
        </Text>
      </Touchable>
    );
  }

  return (
    <View style={[optionStyles.option, optionStyles.selected, styles.field]}>
      <FieldInput
        autoComplete="off"
        autoFocus={draft !== undefined}
        blurOnSubmit
        keyboardType="phone-pad"
        label={strings.ANOTHER_AMOUNT()}
        maxLength={MAX_INPUT_LENGTH}
        onBlur={() => setDraft(undefined)}
        onChange={handleChange}
        onFocus={startEditing}
        style={[styles.input, {minWidth: formatTip(tip).length * CHARACTER_WIDTH}]}
        value={draft ?? formatTip(tip)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  field: {paddingHorizontal: 0},
  input: {
    flexGrow: 1,
    width: 56,
    padding: 0,
    fontFamily: typography.xxsBodyBold.fontFamily,
    fontSize: typography.xxsBodyBold.fontSize,
    color: colors.success700,
    textAlign: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
