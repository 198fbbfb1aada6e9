// Only the `ModifyPizza` sheet uses this builder, and no control opens that.

import {useEffect, useMemo, useState} from 'react';
import {shallowEqual} from 'react-redux';

import {LoadingWrapper} from '@/app/components/LoadingWrapper';
import {useTutorial} from '@/app/screens/Home/components/TutorialModal/useTutorial';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import pizzaActions from '@/store/pizza/actions';
import {priceSelector} from '@/store/pizza/builderSelectors';
import {COMPOSITION_ID} from '@/store/pizza/constants';
import {hasValidIngredients} from '@/store/pizza/counting';

import {type BuilderHandlers, type BuilderSettings, PizzaBuilder} from './PizzaBuilder';
import {ConfirmButton} from './components/ConfirmButton';
import {changeTopping, chooseOption} from './edits';
import {sheetPizzaSelector} from './selectors';

interface Props extends BuilderSettings {
  buttonLabel: string;
  onPress: () => void;
}

/** Edits the pizza that has been loaded into the store. It shows a loader until the first price request has ended. */
export const PizzaBuilderContainer = ({buttonLabel, onPress, ...settings}: Props) => {
  const {withIngredients} = settings;
  const dispatch = useDispatch();
  const pizza = useSelector(sheetPizzaSelector, shallowEqual);
  const {price, isPricing, priceError} = useSelector(state => priceSelector(state, false), shallowEqual);
  const isCartLoading = useSelector(({cart}) => cart.pricesLoading);
  const {ingredients, minIngredients: min, maxIngredients: max} = pizza.composition;
  // The sheet has no tutorial, but refreshes its flag as the other builders do.
  useTutorial();

  const emptySection = pizza.pizzaOptions.find(
    ({category, defaultValue}) => withIngredients && defaultValue && ingredients && !ingredients[category]?.length,
  );
  useEffect(() => {
    if (emptySection?.defaultValue) dispatch(chooseOption(emptySection.category, emptySection.defaultValue));
  }, [dispatch, emptySection]);

  const [loadingOnce, setLoadingOnce] = useState(true);
  if (loadingOnce && !isPricing && !emptySection) setLoadingOnce(false);

  const handlers = useMemo(
    (): BuilderHandlers => ({
      onChangeSelectedSize: size => dispatch(pizzaActions.changeSize({}, COMPOSITION_ID, [size])),
      onChangeSelectedCrust: crust => dispatch(pizzaActions.changeCrust({}, COMPOSITION_ID, [crust])),
      onChangeSingleSelectedIngredients: (category, item) => dispatch(chooseOption(category, item)),
      onChangeMultipleSelectedIngredients: (...change) => dispatch(changeTopping(...change)),
    }),
    [dispatch],
  );

  return (
    <LoadingWrapper loading={loadingOnce}>
      <PizzaBuilder {...settings} {...handlers} pizza={pizza} />
      <ConfirmButton
        disabled={Boolean(priceError) || (Boolean(withIngredients) && !hasValidIngredients(ingredients, {min, max}))}
        onPress={onPress}
        price={price}
        submitLoading={isPricing || isCartLoading}
        title={buttonLabel}
      />
    </LoadingWrapper>
  );
};
