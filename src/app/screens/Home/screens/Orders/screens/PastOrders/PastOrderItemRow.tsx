import {StyleSheet, View} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {Text} from '@/app/components/Text';
import {GiftCardDescription} from '@/app/screens/Home/components/CartItem/components/GiftCardDescription';
import {spacingTokens} from '@/app/styles';
import type {OrderItem} from '@/store/order/types';
import {sizeImage} from '@/utils/products';
import GiftCard from '@drawings/gift-card.svg';

import {getLineName} from '../../lines';

const IMAGE_SIZE = 56;

const Thumbnail = ({item: {receiver, pictures}}: {item: OrderItem}) => {
  if (receiver) return <GiftCard height={IMAGE_SIZE} width={IMAGE_SIZE} />;
  if (!pictures?.length) return null;
  return <LoadableImage thumbnail pictures={pictures} sizeImage={sizeImage.SMALL} style={styles.image} />;
};

export const PastOrderItemRow = ({item}: {item: OrderItem}) => {
  const {description, quantity, receiver} = item;
  return (
    <View style={styles.row}>
      <Thumbnail item={item} />
      <View style={styles.names}>
        <Text xsBodyBold textProps={{numberOfLines: 2}}>
          {getLineName(item)}
        </Text>
        {!!description && (
          <Text xxsBody grey300>
            {description}
          </Text>
        )}
        {receiver && <GiftCardDescription hideDispatchDescription receiver={receiver} />}
      </View>
      {!!quantity && <Text xsBody grey300>{`x${quantity}`}</Text>}
    </View>
  );
};

const {SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: SPACING_SM},
  image: {width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: 8},
  names: {flex: 1},
});
