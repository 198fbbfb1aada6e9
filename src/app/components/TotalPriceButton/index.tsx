import {memo} from 'react';

import {useSelector} from '@/app/useSelector';

import {PriceButton, type PriceButtonProps, ShownPrice} from './PriceButton';
import {useCountedPrice} from './useCountedPrice';
import {useDelayedLoading} from './useDelayedLoading';

interface Props extends Pick<
  PriceButtonProps,
  'title' | 'onPress' | 'quantity' | 'disabled' | 'hidePrice' | 'hideDelta' | 'compact' | 'style' | 'titleStyle'
> {
  total?: number;
  /** A price or an order is pending: presses are ignored, and a spinner soon replaces the content. */
  loading?: boolean;
}

const MemoizedButton = memo(PriceButton);

/** The wide button at the foot of a screen, with what the customer confirms and what it costs. */
export const TotalPriceButton = ({total, loading = false, ...props}: Props) => {
  const isTransitioning = useSelector(({nav}) => nav.isTransitioning);
  // An amount that appears later doesn't count up from what was hidden.
  const price = useCountedPrice(props.hideDelta ? undefined : total);
  const showTextLoading = useDelayedLoading(loading);

  return (
    <ShownPrice.Provider value={price}>
      <MemoizedButton {...props} busy={loading} showTextLoading={showTextLoading} isTransitioning={isTransitioning} />
    </ShownPrice.Provider>
  );
};
