import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {useSelector} from '@/app/useSelector';
import {useTimedSelector} from '@/app/useTimedSelector';
import {isDigitalDispatchSelector} from '@/store/cart/selectors';
import {getDeliveryType, isDelivery} from '@/store/delivery/methods';
import {deliveryTimeSelector, destinationSelector} from '@/store/delivery/selectors';
import {formatMoney} from '@/utils/format';

import {strings} from './texts';

/** How, where and when the order arrives. */
export const DeliveryDetails = () => {
  const title = useSelector(({delivery}) => getDeliveryType(delivery.deliveryType));
  const place = useSelector(destinationSelector);
  const details = useSelector(({auth: {activeAddress}, delivery}) =>
    isDelivery(delivery.deliveryType)
      ? [activeAddress.apartmentDetails, activeAddress.dispatchNote].filter(Boolean).join(' - ')
      : '',
  );
  const time = useTimedSelector(deliveryTimeSelector);
  const isDigital = useSelector(isDigitalDispatchSelector);
  if (isDigital) return null;

  return (
    <View>
      <Text xsBodyBold>{title}</Text>
      <Text xsBody>{time ? `${place} (${time})` : place}</Text>
      {!!details && (
        <Text xxsBody grey300>
          {details}
        </Text>
      )}
    </View>
  );
};

export const DeliveryCharge = () => {
  const charge = useSelector(({cart}) => cart.prices.delivery);

  return (
    <View style={styles.row}>
      <Text xsBody>{strings.PINNED_DELIVERY()}</Text>
      {charge ? (
        <Text xsBody>{formatMoney(charge)}</Text>
      ) : (
        <Text xsBodyBold success700>
          {strings.FREE()}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({row: {flexDirection: 'row', justifyContent: 'space-between'}});
