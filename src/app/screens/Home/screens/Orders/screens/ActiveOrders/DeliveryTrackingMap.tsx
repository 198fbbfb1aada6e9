import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {shallowEqual} from 'react-redux';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {accessibleNames} from '@/app/components/accessibleNames';
import {lazyComponent} from '@/app/components/lazyComponent';
import {colors, scale, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import type {Position} from '@/platform/location';

import {strings} from '../../texts';
import {useMapTouch} from '../../useMapTouch';

import {getTrackingRegion, toPosition} from './trackingRegion';

const TrackingMap = lazyComponent(async () => ({default: (await import('@/platform/MapView')).TrackingMap}));

interface Props {
  courier: Position;
  store: Position | null;
  /** Where the order goes. */
  address?: string;
  /** How many orders the courier delivers before this one. */
  queueSize?: number;
  setOnMap: (isOnMap: boolean) => void;
}

/** The courier between the store and the customer's address, whose position is known while it is the chosen one. */
export const DeliveryTrackingMap = ({courier, store, address, queueSize = 0, setOnMap}: Props) => {
  const destination = useSelector(
    ({auth: {activeAddress}}) => (activeAddress.textAddress === address ? toPosition(activeAddress) : null),
    shallowEqual,
  );
  const [initialRegion] = useState(() => getTrackingRegion(courier, [store, destination]));

  return (
    <View style={styles.block}>
      {queueSize > 0 && (
        <View style={styles.notice}>
          <Icon color={colors.grey400} name="information-circle-outline" size={18} />
          <Text xxsBody grey400 style={styles.noticeText}>
            {strings.ANOTHER_ORDER_BEFORE()}
          </Text>
        </View>
      )}
      <View {...useMapTouch(setOnMap)} style={styles.map}>
        <TrackingMap initialRegion={initialRegion} labels={accessibleNames} positions={{store, courier, destination}} />
      </View>
    </View>
  );
};

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  block: {gap: SPACING_XS, marginBottom: SPACING_XS},
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_XS,
    padding: SPACING_XS,
    borderRadius: 8,
    backgroundColor: colors.wildSand,
  },
  noticeText: {flex: 1},
  map: {
    height: scale(270),
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 8,
    borderColor: colors.alto,
  },
});
