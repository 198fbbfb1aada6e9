import {StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {spacingTokens, typography} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import cart from '@/store/cart/actions';

import {strings} from './texts';

/** The buttons of a review that was opened from the checkout. */
export const AddItemsButtons = () => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();

  return (
    <>
      <IconButton
        textStyle={typography.deleteItemsFont}
        title={strings.DELETE()}
        onPress={() => dispatch(cart.clearCart())}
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
