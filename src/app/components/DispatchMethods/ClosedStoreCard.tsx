import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import type {Store} from '@/store/delivery/types';
import Clock from '@drawings/clock.svg';

import {getStoreOpeningTime} from './getStoreOpeningTime';
import {strings} from './texts';

interface Props {
  store?: Store | null;
  style?: StyleProp<ViewStyle>;
}

/** Says that the store is closed, and when it opens. */
export const ClosedStoreCard = ({store, style}: Props) => {
  const openingTime = getStoreOpeningTime(store);

  return (
    <View style={[styles.card, style]}>
      <Text center xsBodyBold>
        {strings.STORE_IS_CLOSED(store?.name ?? '')}
      </Text>
      {openingTime && (
        <View style={styles.opening}>
          <Clock size={24} />
          <Text xsBody error700>
            {openingTime}
          </Text>
        </View>
      )}
    </View>
  );
};

const {SPACING_XS, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  card: {alignItems: 'center', justifyContent: 'center', gap: SPACING_XS, paddingVertical: SPACING_LG},
  opening: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS},
});
