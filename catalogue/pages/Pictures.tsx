import {StyleSheet, View} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {BUILD_COUNTRY} from '@/config/country';
import EmptyCart from '@drawings/empty_cart.svg';

import {Example} from '../Example';

const address = (kind: string) => `/${BUILD_COUNTRY}/img/${kind}/pizza-ham--olive_drink.svg`;

const Pictures = () => (
  <>
    <Example name="Loaded">
      <LoadableImage accessibilityLabel="Pizza con jamón" style={styles.photo} uri={address('photo')} />
      <View style={styles.row}>
        <LoadableImage style={styles.card} uri={address('photo_app')} />
        <LoadableImage resizeMode="contain" style={styles.card} uri={address('photo')} />
        <LoadableImage source={EmptyCart} style={styles.card} />
      </View>
    </Example>
    <Example name="Missing">
      <LoadableImage style={styles.photo} />
      <View style={styles.row}>
        <LoadableImage style={styles.card} uri="/broken" />
        <LoadableImage style={styles.icon} />
      </View>
    </Example>
  </>
);

export default Pictures;

const styles = StyleSheet.create({
  photo: {width: '100%', aspectRatio: 2.5, borderRadius: 8},
  row: {flexDirection: 'row', gap: 8},
  card: {width: 90, height: 90, borderRadius: 8},
  icon: {width: 60, height: 60},
});
