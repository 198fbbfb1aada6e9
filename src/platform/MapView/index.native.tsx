import {manufacturer} from 'expo-device';
import {StyleSheet} from 'react-native';
import NativeMap, {Marker} from 'react-native-maps';

import {buildValue} from '@/config/build';
import {isAndroid} from '@/config/device';
import MovablePin from '@drawings/pin-movable.svg';

import WebMap from './WebMap';
import {mapTooltipProps, type MapViewProps} from './types';

// Android's own map needs Google's services, which Huawei's phones lack, and it crashes without a key.
const hasNativeMap = !isAndroid || (!/huawei/i.test(manufacturer ?? '') && buildValue('ANDROID_MAPS_KEY') !== '');

const CENTRE = {x: 0.5, y: 0.5};
const WEB_VIEW = {scrollEnabled: false, containerStyle: StyleSheet.absoluteFill};

/** A map with one pin. It fills its parent. */
const MapView = (props: MapViewProps) => {
  if (!hasNativeMap) return <WebMap {...props} dom={WEB_VIEW} tilesUrl={buildValue('MAP_TILES_URL')} />;

  const {region, coordinate, draggable, onDragEnd, labels} = props;
  return (
    <NativeMap
      accessibilityLabel={labels.map}
      pitchEnabled={false}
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

export default MapView;
