import {StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {spacingTokens, typography} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import cart from '@/store/cart/actions';
import loyalties from '@/store/loyalties/actions';
import type {Thunk} from '@/store/types';

import {strings} from '../texts';

/** `clearCart` alone, which also follows an order, would leave the rewards' points spent. */
const discardCart = (): Thunk => (dispatch, getState) => {
  const {pointsSpent} = getState().cart.prices;
  dispatch(cart.clearCart());
  if (pointsSpent > 0) dispatch(loyalties.reestablishUnconfirmedPoints(pointsSpent));
};

/** The buttons of a review that was opened from the checkout. */
export const AddItemsButtons = () => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();

  return (
    <>
      <IconButton
        textStyle={typography.deleteItemsFont}
        title={strings.DELETE()}
        onPress={() => dispatch(discardCart())}
      />
      <IconButton
        large
        secondary
        style={styles.wide}
        title={strings.ADD_MORE_PRODUCTS()}
        onPress={() => navigation.navigate('Menu')}
      />
    </>
  );
};

// Keeps the Portuguese title on one line on a narrow phone.
const styles = StyleSheet.create({wide: {paddingHorizontal: spacingTokens.SPACING_XS}});
