import {memo} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {isDelivery} from '@/store/delivery/methods';
import {getImageUri} from '@/store/menu/pictures';
import {IDENTIFIER} from '@/store/menu/sections';
import type {Promotion} from '@/store/offer/types';
import {imageCategories, sizeImage} from '@/utils/products';

import {openOffer, requireAddress} from '../openers';
import {strings} from '../texts';

import {isLoyaltyOffer} from './MenuItemList/sorting';

const MAX_TILES = 6;
const TILE_SIZE = 250;

/** Promotions for loyalty levels show to members only, whatever their level. */
export const filterPromotions = (promotions: readonly Promotion[], isLogged: boolean): Promotion[] =>
  promotions.filter(promotion => !promotion.hidden && (isLogged || !isLoyaltyOffer(promotion)));

const FeaturedPromotionItem = ({item}: {item: Promotion}) => {
  const dispatch = useDispatch();
  const isDeliveryType = useSelector(({delivery}) => isDelivery(delivery.deliveryType));
  const category = isDeliveryType ? imageCategories.DELIVERY_PHOTO_APP : imageCategories.PHOTO_APP;

  const handlePress = () => {
    if (dispatch(requireAddress(item))) dispatch(openOffer(item));
  };

  return (
    <Touchable accessibilityLabel={item.name} onPress={handlePress}>
      <LoadableImage
        resizeMode="cover"
        source={getImageUri(item.pictures, category, sizeImage.LARGE) ?? undefined}
        style={styles.tile}
      />
    </Touchable>
  );
};

interface Props {
  promotions: Promotion[];
  scrollToSection: (identifier: string) => void;
}

export const FeaturedPromotions = memo(function FeaturedPromotions({promotions, scrollToSection}: Props) {
  const isLogged = useSelector(isLoggedUserSelector);
  return (
    <View>
      <View style={styles.header}>
        <Text mHeading basil500 style={styles.title} textProps={{role: 'heading'}}>
          {strings.FEATURED_PROMOTIONS()}
        </Text>
        <Touchable onPress={() => scrollToSection(IDENTIFIER.PROMOTIONS)}>
          <Text xsBodyBold basil500 underline>
            {strings.SEE_ALL()}
          </Text>
        </Touchable>
      </View>
      <ScrollView bounces={false} contentContainerStyle={styles.row} horizontal showsHorizontalScrollIndicator={false}>
        {filterPromotions(promotions, isLogged)
          .slice(0, MAX_TILES)
          .map(promotion => (
            <FeaturedPromotionItem key={promotion.id} item={promotion} />
          ))}
      </ScrollView>
    </View>
  );
});

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_XS,
    marginBottom: SPACING_XS,
    paddingHorizontal: SPACING_MD,
  },
  title: {flex: 1},
  row: {gap: SPACING_SM, paddingHorizontal: SPACING_MD},
  tile: {width: TILE_SIZE, height: TILE_SIZE, borderRadius: 8},
});
