import {memo, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors} from '@/app/styles';
import {buildValue} from '@/config/build';
import {Web} from '@/platform/Web';
import {isUnderUrl} from '@/utils/urls';

import {ORDER_CARD_RADIUS} from '../../components/OrderCard';
import {useMapTouch} from '../../useMapTouch';

interface Props {
  orderId: number;
  setOnMap: (isOnMap: boolean) => void;
}

const isTrackingUrl = (url: string) => isUnderUrl(url, buildValue('DISPATCH_TRACK_URL'));

/** The courier firm's own tracking page. */
export const DispatchTrackWebView = memo(function DispatchTrackWebView({orderId, setOnMap}: Props) {
  const [hasFailed, setFailed] = useState(false);

  return (
    <View {...useMapTouch(setOnMap)} style={styles.frame}>
      {hasFailed ? (
        <ErrorView handleError={() => setFailed(false)} />
      ) : (
        <Web
          onError={() => setFailed(true)}
          shouldLoad={isTrackingUrl}
          source={{uri: `${buildValue('DISPATCH_TRACK_URL')}/${orderId}?showinfo=false`}}
          title={accessibleNames.trackingPage}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: {
    height: 326,
    overflow: 'hidden',
    borderTopWidth: 1,
    borderTopColor: colors.grey50,
    borderBottomLeftRadius: ORDER_CARD_RADIUS - 1,
    borderBottomRightRadius: ORDER_CARD_RADIUS - 1,
  },
});
