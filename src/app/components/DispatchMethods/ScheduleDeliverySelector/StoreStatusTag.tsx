import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';

import {strings} from '../texts';

export const StoreStatusTag = ({isOpenStore}: {isOpenStore: boolean}) => {
  const color = isOpenStore ? colors.success700 : colors.error700;

  return (
    <View style={[styles.tag, {backgroundColor: isOpenStore ? colors.success50 : colors.error50}]}>
      <View style={[styles.dot, {backgroundColor: color}]} />
      <Text xxsBody style={{color}}>
        {isOpenStore ? strings.OPEN_STORE() : strings.CLOSED_STORE()}
      </Text>
    </View>
  );
};

const {SPACING_XXS, SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_XXS,
    paddingHorizontal: SPACING_XS,
    paddingVertical: 2,
    borderRadius: 4,
  },
  dot: {width: 8, height: 8, borderRadius: 4},
});
