import {manufacturer} from 'expo-device';
import {useEffect, useRef} from 'react';
import {StyleSheet} from 'react-native';
import NativeMap, {Marker} from 'react-native-maps';

import {buildValue} from '@/config/build';
import {isAndroid} from '@/config/device';
import MovablePin from '@drawings/pin-movable.svg';

import WebMapPage from './WebMapPage';
import {TRACKING_MARKERS} from './trackingMarkers';
import {mapTooltipProps, type MapViewProps, type TrackingMapProps} from './types';

// Android's own map needs Google's services, which Huawei's phones lack, and it crashes without a key.
const hasNativeMap = !isAndroid || (!/huawei/i.test(manufacturer ?? '') && buildValue('ANDROID_MAPS_KEY') !== '');

const CENTRE = {x: 0.5, y: 0.5};
const WEB_VIEW = {scrollEnabled: false, containerStyle: StyleSheet.absoluteFill};

const SystemMap = ({region, recentreCount, coordinate, draggable, onDragEnd, labels}: MapViewProps) => {
  const map = useRef<NativeMap>(null);

  // The `region` prop only moves the map when its values change. Android crashes on a move before the first layout.
  const appliedCount = useRef(recentreCount);
  useEffect(() => {
    if (recentreCount !== appliedCount.current) map.current?.animateToRegion(region);
    appliedCount.current = recentreCount;
  }, [recentreCount, region]);

  return (
    <NativeMap
      accessibilityLabel={labels.map}
      pitchEnabled={false}
      ref={map}
      region={region}
      style={StyleSheet.absoluteFill}
      toolbarEnabled={false}
    >
      <Marker
        accessibilityLabel={labels.pin}
        anchor={draggable ? CENTRE : undefined}
        coordinate={coordinate}
        draggable={draggable}
        onDragEnd={({nativeEvent}) => onDragEnd(nativeEvent.coordinate)}
        tracksViewChanges={false}
      >
        {draggable && <MovablePin {...mapTooltipProps} />}
      </Marker>
    </NativeMap>
  );
};

/** A map with one pin. It fills its parent. */
const MapView = (props: MapViewProps) =>
  hasNativeMap ? (
    <SystemMap {...props} />
  ) : (
    <WebMapPage {...props} dom={WEB_VIEW} tilesUrl={buildValue('MAP_TILES_URL')} />
  );

const SystemTrackingMap = ({initialRegion, positions, labels}: TrackingMapProps) => (
  <NativeMap
    accessibilityLabel={labels.map}
    initialRegion={initialRegion}
    style={StyleSheet.absoluteFill}
    toolbarEnabled={false}
  >
    {TRACKING_MARKERS.map(({name, Image, size, zIndex}) => {
      const coordinate = positions[name];
      return (
        coordinate && (
          <Marker
            key={name}
            accessibilityLabel={labels[name]}
            anchor={CENTRE}
            coordinate={coordinate}
            tracksViewChanges={false}
            zIndex={zIndex}
          >
            <Image size={size} />
          </Marker>
        )
      );
    })}
  </NativeMap>
);

/** A map of a delivery. It fills its parent. */
export const TrackingMap = (props: TrackingMapProps) =>
  hasNativeMap ? (
    <SystemTrackingMap {...props} />
  ) : (
    <WebMapPage {...props} dom={WEB_VIEW} tilesUrl={buildValue('MAP_TILES_URL')} />
  );

export default MapView;
