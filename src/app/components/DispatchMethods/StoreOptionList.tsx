import {StyleSheet, View} from 'react-native';

import {StoreInfoCard, type StoreInfoCardProps} from '@/app/components/StoreInfoCard';
import {spacingTokens} from '@/app/styles';
import type {Store} from '@/store/delivery/types';

interface Props extends Omit<StoreInfoCardProps, 'storeInfo' | 'index'> {
  places: readonly Store[];
}

export const StoreOptionList = ({places, ...card}: Props) => (
  <View style={styles.list}>
    {places.map((place, index) => (
      <StoreInfoCard {...card} index={index + 1} key={`${place.id} ${place.hotspotId}`} storeInfo={place} />
    ))}
  </View>
);

const styles = StyleSheet.create({list: {gap: spacingTokens.SPACING_SM}});
