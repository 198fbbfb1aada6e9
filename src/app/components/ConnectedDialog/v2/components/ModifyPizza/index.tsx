// A classic builder, which no control opens: see docs/guide.md.

import {StyleSheet, View} from 'react-native';

import type {DialogProps} from '@/app/components/ConnectedDialog/types';
import {Loader} from '@/app/components/Loader';
import {FailedPizza} from '@/app/components/PendingPizza';
import {useDispatch} from '@/app/useDispatch';
import {useLoadStatus} from '@/app/useLoadStatus';
import {PizzaBuilderContainer} from '@/app/v2/components/CustomPizza';
import {loadPizza, submitPizza} from '@/app/v2/components/CustomPizza/thunks';
import type {SheetPizzaItem} from '@/app/v2/components/CustomPizza/types';
import {isCartIndex} from '@/store/cart/helpers';

import {ModifyPizzaHeader} from './ModifyPizzaHeader';
import {strings} from './texts';

type Props = DialogProps<{pizzaItem?: SheetPizzaItem}>;

/** Builds a pizza in the bottom sheet, and adds it to the cart or replaces the line it came from. */
const ModifyPizza = ({dialogContent: {pizzaItem}, visible, onCloseDialog, onScroll, scrollRef}: Props) => {
  const dispatch = useDispatch();
  const {status, retry} = useLoadStatus({load: () => dispatch(loadPizza(pizzaItem))});
  if (!pizzaItem) return null;

  const confirm = () => {
    if (!visible) return;
    dispatch(submitPizza(pizzaItem.cartIndex));
    onCloseDialog();
  };

  // Until the load has succeeded, the store may still hold the pizza before.
  return (
    <View style={styles.sheet}>
      <ModifyPizzaHeader onClose={onCloseDialog} />
      {status === 'loading' && <Loader pizzaBox />}
      {status !== 'loading' && status !== 'loaded' && (
        <FailedPizza onBack={onCloseDialog} onRetry={retry} status={status} />
      )}
      {status === 'loaded' && (
        <PizzaBuilderContainer
          buttonLabel={isCartIndex(pizzaItem.cartIndex) ? strings.MODIFY() : strings.ADD()}
          onPress={confirm}
          onScroll={onScroll}
          pizzaItem={pizzaItem}
          scrollRef={scrollRef}
          withIngredients
          withVariants
        />
      )}
    </View>
  );
};

export default ModifyPizza;

const styles = StyleSheet.create({sheet: {flex: 1}});
