import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

interface Props {
  title?: string;
  description?: string;
  isSelected: boolean;
  /** Called for the first press only. */
  onPress: () => void;
}

export const DropDownListItem = ({title, description, isSelected, onPress}: Props) => {
  const wasPressed = useRef(false);

  const press = () => {
    if (wasPressed.current) return;
    wasPressed.current = true;
    onPress();
  };

  return (
    <Touchable accessibilityRole="radio" aria-checked={isSelected} onPress={press} style={styles.row}>
      <Icon
        color={isSelected ? colors.success500 : colors.grey200}
        name={isSelected ? 'radio-button-on-outline' : 'radio-button-off-outline'}
        size={16}
      />
      <View style={styles.texts}>
        <Text xsBodyBold grey500 textProps={{numberOfLines: 1}}>
          {title}
        </Text>
        {!!description && (
          <Text xxsBody grey300 textProps={{numberOfLines: 2}}>
            {description}
          </Text>
        )}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    minHeight: 44,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey50,
  },
  texts: {flex: 1},
});
