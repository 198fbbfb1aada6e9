import {memo, type Ref} from 'react';
import {View} from 'react-native';

import {SavingsBadge} from '@/app/components/SavingsBadge';
import {useSelector} from '@/app/useSelector';
import {fornoPointsEnabled} from '@/config/country';
import {getItems} from '@/store/cart/selectors';
import {shouldShowMinPriceRequired, shouldUseTipSelector} from '@/store/checkout/selectors';
import {getTotalOfferSavings} from '@/store/offer/helpers';
import {formatMoneyNoSpace} from '@/utils/format';

import {strings} from '../../texts';
import {AddTip} from '../AddTip';
import {CheckoutCard} from '../CheckoutCard';
import {MinPriceWarning} from '../MinPriceWarning';

import {PointsToEarn} from './PointsToEarn';
import {PrivacyAcceptance} from './PrivacyAcceptance';
import {PriceLines, TipLine} from './lines';

interface Props {
  /** Receives the function that shakes the minimum-order warning. */
  minPriceWarningRef?: Ref<() => void>;
}

/** What the order costs and earns, and the consent to it. The amount to pay is on the price button. */
export const SummaryCard = memo(function SummaryCard({minPriceWarningRef}: Props) {
  const showMinPriceRequired = useSelector(state => shouldShowMinPriceRequired(state).showMinPriceRequired);
  const savings = useSelector(state => getTotalOfferSavings(getItems(state)));
  const shouldUseTip = useSelector(shouldUseTipSelector);

  return (
    <CheckoutCard title={strings.SUMMARY()}>
      {showMinPriceRequired && <MinPriceWarning minPriceWarningRef={minPriceWarningRef} />}
      {!!savings && <SavingsBadge text={strings.PROMO_TOTAL_SAVING(formatMoneyNoSpace(savings))} />}
      <View>
        <PriceLines />
        {shouldUseTip && <AddTip />}
        <TipLine />
        {fornoPointsEnabled && <PointsToEarn />}
        <PrivacyAcceptance />
      </View>
    </CheckoutCard>
  );
});
