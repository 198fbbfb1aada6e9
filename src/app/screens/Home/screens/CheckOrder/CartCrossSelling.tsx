import {memo} from 'react';
import {ActivityIndicator, ScrollView, StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {accessibleNames} from '@/app/components/accessibleNames';
import {CrossSellingProduct} from '@/app/screens/Home/screens/Menu/components/CrossSellingProduct';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {snapInset} from '@/platform/scrollSnap';
import type {PromotedProduct} from '@/store/cart/types';

import {strings} from './texts';
import {usePromotedProducts} from './usePromotedProducts';

const CARD_WIDTH = 268;

const Strip = memo(function Strip({promotedProducts}: {promotedProducts: PromotedProduct[]}) {
  return (
    <>
      <Text xsBodyBold style={styles.title} textProps={{role: 'heading'}}>
        {strings.CROSS_SELLING_TITLE()}
      </Text>
      <ScrollView
        horizontal
        pagingEnabled
        contentContainerStyle={styles.cards}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        // By `snapToInterval`, a wide iPhone springs back from the last card.
        snapToOffsets={promotedProducts.map((_product, index) => index * CARD_WIDTH)}
        style={snapInset(SPACING_XS)}
      >
        {promotedProducts.map(product => (
          <View key={product.id} style={styles.card}>
            <CrossSellingProduct item={product} />
          </View>
        ))}
      </ScrollView>
    </>
  );
});

/** The cards stay mounted under the spinner, so that the list doesn't jump and the strip keeps its scroll position. */
export const CartCrossSelling = () => {
  const promotedProducts = usePromotedProducts();
  const isOn = useSelector(({settings}) => settings.localSettings.showCrossSelling);
  const loading = useSelector(({cart}) => cart.promotedProductsLoading || cart.pricesLoading);
  if (!isOn || promotedProducts.length === 0) return null;

  return (
    <View style={styles.container}>
      <View aria-hidden={loading}>
        <Strip promotedProducts={promotedProducts} />
      </View>
      {loading && (
        <ActivityIndicator aria-label={accessibleNames.loading} color={colors.oceanGreen} style={styles.cover} />
      )}
    </View>
  );
};

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  container: {paddingVertical: SPACING_MD},
  title: {marginBottom: SPACING_XS, marginHorizontal: SPACING_MD},
  cards: {paddingHorizontal: SPACING_XS},
  card: {width: CARD_WIDTH},
  cover: {...StyleSheet.absoluteFill, backgroundColor: colors.white},
});
