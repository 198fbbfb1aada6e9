import {useMemo, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {colors} from '@/app/styles';
import {isAvailableMovePinInMapInThisCountrys as draggable} from '@/config/country';
import type {Position} from '@/platform/location';
import {formatLocation, type Point} from '@/utils/maps';

import {accessibleNames} from './accessibleNames';
import {lazyComponent} from './lazyComponent';

const MapView = lazyComponent(() => import('@/platform/MapView'));

export const preloadMap = MapView.preload;

interface Props {
  /** What the map is centred on. Each new object brings it back there, however far the customer has panned. */
  place: Point;
  /** Where the pin is, if not at the place. */
  pin?: Position | null;
  /** The customer has dropped the pin, which only some countries allow. */
  onPinMoved?: (position: Position) => void;
  style?: StyleProp<ViewStyle>;
}

const {map, pin: fixedPin, movablePin, zoomIn, zoomOut} = accessibleNames;
const labels = {map, pin: draggable ? movablePin : fixedPin, zoomIn, zoomOut};

/** A framed map with one pin. */
export const CustomMap = ({place, pin, onPinMoved, style}: Props) => {
  // A native map crashes on NaN.
  const latitude = Number(place.latitude) || 0;
  const longitude = Number(place.longitude) || 0;
  const {region, coordinate} = useMemo(() => formatLocation({latitude, longitude}), [latitude, longitude]);

  const pinned = pin ?? place;
  const [last, setLast] = useState({pinned, recentreCount: 0});
  if (pinned !== last.pinned) setLast({pinned, recentreCount: last.recentreCount + (pin ? 0 : 1)});

  const handleDragEnd = (position: Position) => {
    if (position.latitude && position.longitude) onPinMoved?.(position);
  };

  return (
    <View style={[styles.frame, style]}>
      <MapView
        coordinate={pin ?? coordinate}
        draggable={draggable}
        labels={labels}
        onDragEnd={handleDragEnd}
        recentreCount={last.recentreCount}
        region={region}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {flex: 1, overflow: 'hidden', borderWidth: 1, borderRadius: 8, borderColor: colors.grey50},
});
