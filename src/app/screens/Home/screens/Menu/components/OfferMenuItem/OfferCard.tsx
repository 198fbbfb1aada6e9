import {StyleSheet} from 'react-native';

import {Text} from '@/app/components/Text';
import {useFlag} from '@/app/useFlag';
import {getLargeProductImage} from '@/store/menu/pictures';
import type {Promotion} from '@/store/offer/types';
import {shouldShowRebranding} from '@/store/settings/flags';
import {imageCategories} from '@/utils/products';

import {AddButton} from '../AddButton';
import type {CardQuantity} from '../ItemQuantityBadge';
import {LargeCard} from '../LargeCard';
import {MenuCardImage} from '../MenuCardImage';

interface Props {
  item: Promotion;
  buttonText: string;
  quantity: CardQuantity;
  isDelivery: boolean;
  handleAddOffer: () => void;
}

const descriptionProps = {numberOfLines: 4};

export const OfferCard = ({
  item: {name, description, pictures, loyaltyMultiplier},
  buttonText,
  quantity,
  isDelivery,
  handleAddOffer,
}: Props) => {
  const isRebranded = useFlag(shouldShowRebranding);
  const category = isDelivery ? imageCategories.DELIVERY_PHOTO : imageCategories.PHOTO;

  const image = (
    <MenuCardImage
      {...(isRebranded ? {image: getLargeProductImage(pictures, category)} : {pictures})}
      isSelected={quantity !== 0}
      multiplier={loyaltyMultiplier}
      onPress={handleAddOffer}
    />
  );

  return (
    <LargeCard image={image} quantity={quantity} style={isRebranded && styles.rebranded}>
      <Text sHeading grey500>
        {name}
      </Text>
      <Text xxsBody grey500={isRebranded} style={styles.description} textProps={descriptionProps}>
        {description}
      </Text>
      <AddButton name={name} style={styles.button} title={buttonText} onPress={handleAddOffer} />
    </LargeCard>
  );
};

const styles = StyleSheet.create({
  rebranded: {minHeight: 288},
  description: {marginTop: 2, marginBottom: 12},
  button: {marginTop: 'auto'},
});
