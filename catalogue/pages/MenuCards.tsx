import {CrossSellingItemCard} from '@/app/screens/Home/screens/Menu/components/CrossSellingProduct/CrossSellingItemCard';
import {MenuCartItemView} from '@/app/screens/Home/screens/Menu/components/MenuCartItems/MenuCartItemView';
import {LoyaltyMenuCard} from '@/app/screens/Home/screens/Menu/components/MenuLoyaltySection/LoyaltyMenuCard';
import {PointsCard} from '@/app/screens/Home/screens/Menu/components/MenuLoyaltySection/PointsCard';
import {LoyaltyOfferCard} from '@/app/screens/Home/screens/Menu/components/OfferMenuItem/LoyaltyOfferCard';
import {ProductButton} from '@/app/screens/Home/screens/Menu/components/ProductButton';
import {CompactItemCard} from '@/app/screens/Home/screens/Menu/components/ProductMenuItem/CompactItemCard';
import {LargeItemCard} from '@/app/screens/Home/screens/Menu/components/ProductMenuItem/LargeItemCard';
import {BUILD_COUNTRY} from '@/config/country';
import type {CartItem} from '@/store/cart/types';
import Stars from '@drawings/ic_stars.svg';

import {Example} from '../Example';

const ignore = () => undefined;

const pictures = ['photo', 'photo_app'].map((category, id) => {
  const url = `/${BUILD_COUNTRY}/img/${category}/pizza-ham-olive.svg`;
  return {id, key: category, category, url, thumbnails: {small: url, medium: url, large: url}};
});

const product = {
  name: 'Napolitana de la casa',
  description: 'Salsa de tomate, mozzarella, jamón y aceitunas negras, con orégano y un hilo de aceite de oliva.',
  dropdownText: 'Masa tradicional, ocho porciones',
  foodType: ['spicy'],
  pictures,
};
const card = {item: product, buttonText: 'Familiar: $12.990', quantity: 0, onPress: ignore};
const HOURS = 'Disponible entre 11:00 - 23:30 hrs.';

const offerCard = {
  item: {...product, id: 1, offerType: 'Offer' as const},
  buttonTitle: 'Desde',
  buttonPrice: '$9.990',
  quantity: 0,
  handleAddOffer: ignore,
};

const programme = {goToKnowMore: ignore, goToSignUp: ignore};

const line: CartItem = {
  quantity: 2,
  minPrice: 9990,
  total: 21980,
  groupProducts: [
    {
      ...product,
      offerGroupId: 1,
      menuableId: 1,
      menuableType: 'PizzaVariant',
      size: 'family',
      crust: 'traditional',
      total: 1000,
    },
    {offerGroupId: 2, menuableId: 2, menuableType: 'ComplementVariant', name: 'Bebida', variantName: 'Botella'},
  ],
};

const MenuCards = () => (
  <>
    <Example name="Compact">
      <CompactItemCard {...card} isPizza discountText="20% OFF en Familiar" quantity="+9" />
      <CompactItemCard {...card} alcoholMessage={HOURS} isPizza={false} />
    </Example>
    <Example name="Large">
      <LargeItemCard {...card} discountText="HASTA 25% OFF" quantity={2} />
      <LargeItemCard {...card} alcoholMessage={HOURS} />
    </Example>
    <Example name="Cross-selling">
      <CrossSellingItemCard
        {...card}
        crossSellingDiscount={15}
        crossSellingItemName={product.name}
        isSelected={false}
      />
    </Example>
    <Example name="Loyalty offers">
      <LoyaltyOfferCard {...offerCard} isLocked={false} level={1} />
      <LoyaltyOfferCard {...offerCard} isLocked level={2} />
    </Example>
    <Example name="Loyalty programme">
      <LoyaltyMenuCard {...programme} loyaltyLevel={0} variant="GUEST_FORNO_POINTS" />
      <LoyaltyMenuCard {...programme} loyaltyLevel={2} variant="FREE_DELIVERY" />
      <PointsCard icon={Stars} title="Canjear mis 350 Forno Puntos" onPress={ignore} />
    </Example>
    <Example name="Cart line">
      <MenuCartItemView
        isLoading={false}
        item={line}
        modifyButtonHidden={false}
        onAddCartItem={ignore}
        onModifyCartItem={ignore}
        onRemoveCartItem={ignore}
      />
    </Example>
    <Example name="Buttons">
      <ProductButton leftIcon="plus" price="$9.990" title="Desde" onPress={ignore} />
      <ProductButton isDisabled leftIcon="lock" title="Exclusivo" variant="outline" onPress={ignore} />
      <ProductButton isLoading leftIcon="stars" title="Canjear" onPress={ignore} />
    </Example>
  </>
);

export default MenuCards;
