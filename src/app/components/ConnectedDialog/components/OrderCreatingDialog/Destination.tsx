import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import type {IconName} from '@/config/icons';
import {destinationSelector} from '@/store/delivery/selectors';
import type {DispatchMethod} from '@/store/delivery/types';

import {strings} from './texts';

const ICON_SIZE = 17;
const TWO_LINES = {numberOfLines: 2};

const deliveryTypesInfo: Record<DispatchMethod, {icon: IconName; title: () => string}> = {
  qz_delivery: {icon: 'bicycle-outline', title: strings.DELIVERY_TO},
  in_store: {icon: 'storefront-outline', title: strings.PICK_UP_IN},
  hotspot: {icon: 'location-outline', title: strings.DELIVERY_TO},
  fornocar: {icon: 'car-outline', title: strings.FORNOCAR_PICK_UP_IN},
};

/** Where the order goes, or where it is picked up. */
export const Destination = () => {
  const deliveryType = useSelector(state => state.delivery.deliveryType);
  const place = useSelector(destinationSelector);
  if (!deliveryType) return null;

  const {icon, title} = deliveryTypesInfo[deliveryType];
  return (
    <View accessible>
      <View style={styles.method}>
        <Icon color={colors.grey300} name={icon} size={ICON_SIZE} />
        <Text xsBodyBold>{title()}</Text>
      </View>
      <Text center textProps={TWO_LINES} xsBody>
        {place}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  method: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacingTokens.SPACING_XS},
});
