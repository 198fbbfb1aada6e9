import {useEffect} from 'react';
import {ActivityIndicator, ScrollView, StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {ModalWrapper} from '@/app/components/ModalWrapper';
import {Separator} from '@/app/components/Separator';
import {Text} from '@/app/components/Text';
import {accessibleNames} from '@/app/components/accessibleNames';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cart from '@/store/cart/actions';
import settings from '@/store/settings/actions';

import {CrossSellingProduct} from '../Menu/components/CrossSellingProduct';

import {strings} from './texts';

/** Offers all the promoted products on the way to the checkout. */
const CrossSelling = ({navigation}: ScreenProps<'CrossSelling'>) => {
  const dispatch = useDispatch();
  const promotedProducts = useSelector(state => state.cart.promotedProducts);
  const loading = useSelector(state => state.cart.promotedProductsLoading);
  const hasAddedPromotedProducts = promotedProducts.some(product => product.isAddedPromotedProduct);

  useEffect(() => {
    void dispatch(cart.getPromotedProducts());
    dispatch(settings.hideCrossSelling());
  }, [dispatch]);

  return (
    <ModalWrapper
      shouldShowGoBack
      title={strings.TITLE()}
      updateGestureResponseDistance={gestureResponseDistance => navigation.setParams({gestureResponseDistance})}
    >
      <Separator style={styles.separator} />
      {loading ? (
        <ActivityIndicator aria-label={accessibleNames.loading} color={colors.oceanGreen} style={styles.spinner} />
      ) : (
        <ScrollView contentContainerStyle={styles.cards}>
          {promotedProducts.map(product => (
            <CrossSellingProduct key={product.id} item={product} />
          ))}
          {promotedProducts.length === 0 && (
            <Text xsBody grey300 center>
              {strings.NO_PROMOTED_PRODUCTS()}
            </Text>
          )}
        </ScrollView>
      )}
      <Separator />
      <IconButton
        large
        primary
        style={styles.button}
        title={hasAddedPromotedProducts ? strings.CONTINUE() : strings.NO_THANK()}
        onPress={() => navigation.navigate('Cart')}
      />
    </ModalWrapper>
  );
};

export default CrossSelling;

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  separator: {marginTop: SPACING_XS},
  spinner: {flex: 1},
  cards: {gap: SPACING_MD, paddingVertical: SPACING_MD, paddingHorizontal: SPACING_XS},
  button: {margin: SPACING_MD},
});
