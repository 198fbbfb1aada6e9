import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {FailedPizza, LoadingPizza} from '@/app/components/PendingPizza';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import {useLoadStatus} from '@/app/useLoadStatus';
import {useLostFocus} from '@/platform/screenFocus';
import {COMPOSITION_ID} from '@/store/pizza/constants';

import {STEPS} from '../HalvesStepBar';
import PizzaDetail from '../PizzaDetail';

import {CUSTOM_PIZZA_STEPS, STEP_MAX_INDEX} from './steps';
import {confirmPizza, getHalves, type Halves, leaveStep, loadPizza, type PizzaByHalvesProps} from './thunks';

/** Builds a half-and-half pizza in three steps: the size and crust, the left half, the right half. */
const PizzaByHalves = (props: PizzaByHalvesProps) => {
  const {pizzaItem} = props;
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();
  const loadedHalves = useRef<Halves>(undefined);
  const {status, retry} = useLoadStatus({
    load: () => dispatch(loadPizza(pizzaItem)),
    onLoaded: () => {
      loadedHalves.current = dispatch(getHalves());
    },
  });
  const {step} = useSelectorWhileOpen(({pizza}) => ({step: pizza.compositions[COMPOSITION_ID]?.currentStep ?? 0}));

  // The next step's button takes the place of the pressed one, so a double press would skip that step.
  const {guard, guardProps} = useDoublePressGuard();
  const view = useLostFocus(step);

  const goOn = () => {
    if (step === STEP_MAX_INDEX) return dispatch(confirmPizza(props, loadedHalves.current));
    guard();
    return dispatch(leaveStep(step));
  };

  if (status === 'loading') return <LoadingPizza />;
  if (status !== 'loaded') return <FailedPizza onBack={navigation.goBack} onRetry={retry} status={status} />;

  return (
    <View {...guardProps} aria-label={STEPS[step]} ref={view} role="group" style={styles.step}>
      <Announcement onlyChanges>{STEPS[step]}</Announcement>
      <PizzaDetail {...CUSTOM_PIZZA_STEPS[step]} currentStep={step} key={step} onPress={goOn} pizzaItem={pizzaItem} />
    </View>
  );
};

export default PizzaByHalves;

const styles = StyleSheet.create({
  step: {flex: 1},
});
