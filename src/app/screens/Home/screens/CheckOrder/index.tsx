import {useEffect} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {ModalWrapper} from '@/app/components/ModalWrapper';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import analytics from '@/store/analytics/actions';
import cart from '@/store/cart/actions';
import {getItems} from '@/store/cart/selectors';
import {shouldShowMinPriceRequired} from '@/store/checkout/selectors';

import {MinPriceWarning} from '../Cart/components/MinPriceWarning';
import {OrderDetailList} from '../Cart/components/OrderCard/components/OrderDetailList';

import {AddItemsButtons} from './AddItemsButtons';
import {CartCrossSelling} from './CartCrossSelling';
import {ContinueButton} from './ContinueButton';
import {OneClickButton} from './OneClickButton';
import {PriceSummary} from './PriceSummary';
import {PromoSelling} from './PromoSelling';
import {strings} from './texts';

// Below this the summary would leave room for a single product.
const MIN_HEIGHT_FOR_SUMMARY = 700;

/**
 * The cart review: the lines, what they cost, and the way to the checkout. Each part reads the cart itself, so that a change
 * re-renders only what it concerns.
 */
const CheckOrder = ({navigation, params: {withAddItems, withoutAmountButtons}}: ScreenProps<'CheckOrder'>) => {
  const dispatch = useDispatch();
  const hasLines = useSelector(state => getItems(state).length > 0);
  const showMinPriceRequired = useSelector(state => shouldShowMinPriceRequired(state).showMinPriceRequired);
  const promotionSellingEnabled = useSelector(({settings}) => settings.settings.promotionSellingEnabled);
  const isSummaryFixed = useWindowDimensions().height >= MIN_HEIGHT_FOR_SUMMARY;

  useEffect(() => {
    dispatch(analytics.viewCartEvent());
    void dispatch(cart.refreshPrices({isQuiet: true}));
  }, [dispatch]);

  return (
    <ModalWrapper
      shouldShowClose
      title={strings.TITLE()}
      updateGestureResponseDistance={gestureResponseDistance => navigation.setParams({gestureResponseDistance})}
    >
      <OrderDetailList
        ListFooterComponent={
          hasLines ? (
            <>
              {!isSummaryFixed && (
                <View style={styles.summary}>
                  <PriceSummary />
                </View>
              )}
              <CartCrossSelling />
            </>
          ) : undefined
        }
        // Scrolls with the lines, which would have no room beside it on a small phone.
        ListHeaderComponent={promotionSellingEnabled ? <PromoSelling /> : undefined}
        withoutAmountButtons={withoutAmountButtons}
      />
      {hasLines && (
        <>
          <View style={styles.bar} />
          <View style={styles.foot}>
            {isSummaryFixed && <PriceSummary />}
            {showMinPriceRequired && <MinPriceWarning />}
            {!withAddItems && <OneClickButton />}
            {withAddItems ? <AddItemsButtons /> : <ContinueButton />}
          </View>
        </>
      )}
    </ModalWrapper>
  );
};

export default CheckOrder;

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  bar: {
    height: 6,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.grey50,
    backgroundColor: colors.wildSand,
  },
  summary: {padding: SPACING_MD},
  foot: {gap: SPACING_XS, paddingTop: SPACING_XS, paddingBottom: SPACING_SM, paddingHorizontal: SPACING_MD},
});
