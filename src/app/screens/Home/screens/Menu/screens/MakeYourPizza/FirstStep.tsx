import {FailedPizza} from '@/app/components/PendingPizza';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useLoadStatus} from '@/app/useLoadStatus';
import {loadPizza} from '@/app/v2/components/CustomPizza/thunks';
import type {PizzaItem} from '@/store/nav/params';

import {PizzaCustomizer} from '../../classic/PizzaCustomizer';
import type {PizzaCustomizerProps} from '../../classic/PizzaCustomizer/types';

interface Props extends PizzaCustomizerProps {
  pizzaItem?: PizzaItem;
  isHalfAndHalf?: boolean;
}

/** Loads the pizza and shows its sizes and crusts. After a failed load the store may still hold the pizza before. */
export const FirstStep = ({pizzaItem, isHalfAndHalf, ...props}: Props) => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();
  const {status, retry} = useLoadStatus({load: () => dispatch(loadPizza(pizzaItem, {isHalfAndHalf}))});

  if (status === 'loading' || status === 'loaded') {
    return <PizzaCustomizer {...props} inheritedLoading={status === 'loading'} initial withVariants />;
  }
  return <FailedPizza onBack={navigation.goBack} onRetry={retry} status={status} />;
};
