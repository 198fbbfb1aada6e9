import {StyleSheet, View} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {alcoholMessageSelector, passAlcoholGate} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import cart from '@/store/cart/actions';
import type {Suggestion} from '@/store/cart/types';
import {sizeImage} from '@/utils/products';

import {UpsellingItemDescription} from './UpsellingItemDescription';

interface Props {
  item: Suggestion;
  toggleModal: () => void;
}

export const UpsellingItem = ({item, toggleModal}: Props) => {
  const dispatch = useDispatch();
  const {menuable, description, price, pointsSpent} = item;
  const saleHours = useSelector(state => alcoholMessageSelector(state, item));
  const isCartBusy = useSelector(state => state.cart.pricesLoading);
  const isEnabled = item.isEnabled && !isCartBusy && saleHours === undefined;

  const add = () => void dispatch(cart.addSuggestedItemToCart({...item, quantity: 1, withLoyalty: false}));

  // A card that isn't enabled still takes the press, which would otherwise close the dialog.
  const press = () => {
    if (!isEnabled) return;
    if (dispatch(passAlcoholGate(menuable, add))) add();
    toggleModal();
  };

  return (
    <Touchable activeOpacity={isEnabled ? undefined : 1} onPress={press} style={styles.card}>
      <LoadableImage
        pictures={menuable.pictures}
        resizeMode="cover"
        sizeImage={sizeImage.MEDIUM}
        style={styles.image}
        thumbnail
      />
      <UpsellingItemDescription
        description={description}
        isSuggested
        isSuggestedEnabled={isEnabled}
        menuable={menuable}
        pointsSpent={pointsSpent}
        price={price}
        saleHours={saleHours}
        showPrice
      />
    </Touchable>
  );
};

export const UpsellingItemSkeleton = () => (
  <View style={styles.card}>
    <View style={[styles.image, styles.placeholder]} />
  </View>
);

const RADIUS = 8;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    height: 156,
    borderRadius: RADIUS,
    backgroundColor: colors.white,
    shadowColor: colors.black,
    shadowOffset: {width: 0, height: 1},
    shadowOpacity: 0.2,
    shadowRadius: 4,
    elevation: 2,
  },
  image: {width: '40%', borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS},
  placeholder: {backgroundColor: colors.separator},
});
