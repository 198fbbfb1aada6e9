import {ActivityIndicator, StyleSheet} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';

import {isCurrentLocation, type Row, ROW_HEIGHT} from './rows';

interface Props {
  row: Row;
  loading: boolean;
  onPress: () => void;
  onFocus: () => void;
  onBlur: () => void;
}

export const AutocompleteRow = ({row, loading, ...handlers}: Props) => {
  const isLocation = isCurrentLocation(row);
  const color = isLocation ? colors.success500 : colors.grey300;
  return (
    <Touchable {...handlers} aria-busy={loading} style={styles.row}>
      <Icon color={color} name={isLocation ? 'locate-outline' : 'location-outline'} size={18} />
      <Text style={[styles.text, {color}]} textProps={{numberOfLines: 2}} xsBody>
        {row.description}
      </Text>
      {loading && <ActivityIndicator aria-hidden color={color} />}
    </Touchable>
  );
};

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS, height: ROW_HEIGHT, paddingHorizontal: SPACING_SM},
  // Two lines, since streets of the same name differ only in the town at the end.
  text: {flex: 1, lineHeight: 20},
});
