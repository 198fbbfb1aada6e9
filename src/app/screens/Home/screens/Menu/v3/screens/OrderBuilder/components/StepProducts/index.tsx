import {memo, useCallback, useDeferredValue, useEffect, useMemo, useRef} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';

import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import {getProductImage} from '@/store/menu/pictures';
import type {StepProduct} from '@/store/offer/selectors';

import {StepProductCard} from './StepProductCard';

const FIRST_ROWS = 6;

// A row stands for another variant once that is chosen, but always for the same product.
const keyExtractor = ({menuableType, productId, id}: StepProduct) => `${menuableType}-${productId ?? id}`;

interface Props {
  /** The list scrolls, but its rows can't be pressed. */
  isLoading: boolean;
  stepProducts: readonly StepProduct[];
  onPress: (index: number) => void;
}

const StepProductList = memo(function StepProductList({isLoading, stepProducts, onPress}: Props) {
  const list = useRef<FlatList<StepProduct>>(null);
  useEffect(() => list.current?.flashScrollIndicators(), []);

  return (
    <FlatList
      ref={list}
      bounces={false}
      contentContainerStyle={isLoading && styles.loading}
      data={stepProducts}
      initialNumToRender={FIRST_ROWS}
      keyExtractor={keyExtractor}
      persistentScrollbar
      renderItem={({item, index}) => (
        <StepProductCard
          delta={item.delta}
          description={item.description}
          index={index}
          imageUri={getProductImage(item.pictures)?.uri}
          isAlcohol={item.isAlcohol}
          isSelected={item.isSelected}
          name={!item.variants || item.isSelected ? item.name : item.productCardName}
          onPress={onPress}
        />
      )}
    />
  );
});

/** The products of a step. Each step's list starts at its top. */
export const StepProducts = ({
  isLoading,
  step,
  title,
  stepProducts,
  onPress,
}: Props & {step: number; title?: string}) => {
  // The second half of a double press would undo the choice, or choose whatever the next step has in its place.
  const {guard, guardProps} = useDoublePressGuard();

  // Another step's tab and heading are painted first, and its rows right after them.
  const current = useMemo(() => ({step, stepProducts}), [step, stepProducts]);
  const deferred = useDeferredValue(current);
  const isBehind = deferred.step !== step;
  const shown = isBehind ? deferred : current;

  const press = useCallback(
    (index: number) => {
      guard();
      onPress(index);
    },
    [guard, onPress],
  );

  return (
    <View
      aria-label={title}
      {...guardProps}
      {...(isLoading && {'aria-busy': true})}
      {...(isBehind && {pointerEvents: 'none'})}
      role="radiogroup"
      style={styles.list}
    >
      <StepProductList key={shown.step} isLoading={isLoading} stepProducts={shown.stepProducts} onPress={press} />
    </View>
  );
};

const styles = StyleSheet.create({
  list: {flex: 1},
  loading: {pointerEvents: 'none'},
});
