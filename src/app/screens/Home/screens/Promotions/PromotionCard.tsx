import {memo} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {Text} from '@/app/components/Text';
import {TotalPriceButton} from '@/app/components/TotalPriceButton';
import {INITIAL_STEP} from '@/app/screens/Home/screens/Menu/openers';
import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {colors} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import type {ParamsOf} from '@/store/nav/params';
import {selectComboVariants} from '@/store/offer/selectors';
import type {Promotion} from '@/store/offer/types';
import {getVariantName, sizeImage} from '@/utils/products';

import {PromotionVariantSelector} from './PromotionVariantSelector';
import {CARD_PART, ITEM_WIDTH} from './layout';
import {useMenuAnalytics} from './useMenuAnalytics';

const GAP = 5;
const RADIUS = 30;
const descriptionProps = {numberOfLines: 2, ellipsizeMode: 'tail'} as const;

export interface PromotionActions {
  changeSelectedVariant: (id: number, variantId: number) => void;
  navigateOffers: (params: ParamsOf<'MakeYourOfferStep'>) => void;
}

interface Props extends PromotionActions {
  item: Promotion;
  position: number;
  isFocused: boolean;
}

export const PromotionCard = memo(function PromotionCard({
  item,
  position,
  isFocused,
  changeSelectedVariant,
  navigateOffers,
}: Props) {
  const {id, name, description, pictures, offerType, variants = []} = item;
  const selectedVariant = useSelector(state => selectComboVariants(state, {item}));
  const {offerPressEvent, offerVariantChangeEvent} = useMenuAnalytics();
  const hasChoice = variants.length > 1;
  const height = useWindowDimensions().height * CARD_PART;
  const price = (hasChoice && selectedVariant?.price) || item.price || 0;

  const handleAdd = () => {
    const variant = getVariantName(hasChoice ? selectedVariant : item) ?? name;
    offerPressEvent({name, position, offerType, variant});
    navigateOffers({currentStep: INITIAL_STEP, offerId: selectedVariant?.id ?? id, title: name});
  };

  const handleVariant = (promotionId: number, variantId: number, {variantName}: {variantName: string}) => {
    offerVariantChangeEvent({variant: variantName, position, name, offerType});
    changeSelectedVariant(promotionId, variantId);
  };

  return (
    <View style={styles.page}>
      <View aria-label={name} role="group" style={[styles.card, {height}]}>
        <LoadableImage
          pictures={pictures}
          resizeMode="cover"
          sizeImage={sizeImage.LARGE}
          style={styles.image}
          thumbnail
        />
        <View style={styles.details}>
          <View style={styles.texts}>
            <Text mHeading center textProps={{role: 'heading'}}>
              {name}
            </Text>
            <Text xsBody grey300 center textProps={hasChoice ? descriptionProps : undefined}>
              {description}
            </Text>
          </View>
          {hasChoice && <PromotionVariantSelector changeSelectedVariant={handleVariant} item={item} />}
          <TotalPriceButton
            hideDelta={!price}
            style={styles.button}
            title={strings.ADD()}
            total={price}
            onPress={handleAdd}
          />
        </View>
        <View style={[styles.border, isFocused && styles.focused]} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: {width: ITEM_WIDTH, paddingHorizontal: GAP},
  card: {borderRadius: RADIUS, overflow: 'hidden', backgroundColor: colors.white},
  // The image gives way where the details need more room.
  image: {height: ITEM_WIDTH - 2 * GAP, flexShrink: 1},
  details: {minHeight: '55%', flexGrow: 1, gap: 4, padding: 14},
  texts: {flexGrow: 1, gap: 4},
  button: {paddingVertical: 12, paddingHorizontal: 18},
  // Laid over the card, so that a change of its width moves nothing.
  border: {
    ...StyleSheet.absoluteFill,
    borderRadius: RADIUS,
    borderWidth: 1,
    borderColor: colors.alto,
    pointerEvents: 'none',
  },
  focused: {borderWidth: 2, borderColor: colors.oceanGreen},
});
