import {useEffect, useMemo} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import {TIP_CONFIG_BY_COUNTRY, TIP_TYPES} from '@/config/country';
import cart from '@/store/cart/actions';

import {filterTipByType, findTipValueIndex, getTipValues, type PresetTip} from './tips';

const {tipRanges, breakPointPrice, initialTipValue} = TIP_CONFIG_BY_COUNTRY;

/** The tip's choices for this cart. Keeps `cart.tip` at the amount of the chosen preset. */
export const useTip = () => {
  const dispatch = useDispatch();
  const subtotal = useSelector(state => state.cart.prices.subtotal);
  const tipValue = useSelector(state => state.cart.tipValue);

  const choices = useMemo(
    () => getTipValues(filterTipByType(tipRanges, subtotal < breakPointPrice), subtotal),
    [subtotal],
  );
  // Looked up by position, so that a preset stays chosen when the cart crosses the break point.
  const position = findTipValueIndex(tipRanges, tipValue);
  const selected = choices[position < 0 ? findTipValueIndex(tipRanges, initialTipValue) : position];
  const amount = selected?.type === TIP_TYPES.INPUT ? undefined : selected?.amount;

  // An emptied cart keeps no tip, or the next cart would start with it.
  const isOutdated = useSelector(
    ({cart: {prices, tip}}) => prices.items.length > 0 && tip !== amount && amount !== undefined,
  );
  useEffect(() => {
    if (isOutdated && amount !== undefined) dispatch(cart.setTip(amount));
  }, [amount, dispatch, isOutdated]);

  const selectPreset = useStableCallback((preset: PresetTip) => {
    dispatch(cart.setTipValue(preset.value));
    dispatch(cart.setTip(preset.amount));
  });

  return {choices, position, selectedId: selected?.id, selectPreset};
};
