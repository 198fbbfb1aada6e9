import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

interface Props {
  /** What is being chosen, for screen readers. */
  label: string;
  title?: string;
  description?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows the current choice of a `DropDownList`. */
export const DropDownSelector = ({label, title = '', description, onPress, style}: Props) => (
  <Touchable accessibilityLabel={`${label}: ${title}`} onPress={onPress} style={[styles.box, style]}>
    <View style={styles.texts}>
      <Text xsBodyBold grey500 textProps={{numberOfLines: 1}}>
        {title}
      </Text>
      {!!description && (
        <Text xxsBody grey300 textProps={{numberOfLines: 1}}>
          {description}
        </Text>
      )}
    </View>
    <Icon color={colors.success500} name="chevron-down" size={16} />
  </Touchable>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.grey50,
  },
  texts: {flex: 1},
});
