import {Text} from '@/app/components/Text';
import {PRICES} from '@/store/loyalties/constants';
import {keepTogether} from '@/utils/format';

import {strings} from './texts';

const {points, price} = PRICES;

/** How points are earned and what they are for. */
export const PointsPitch = ({formatPrice}: {formatPrice: (price: number) => string}) => {
  const earn = points > 1 ? strings.MULTIPLE_FORNO_POINTS : strings.ONE_FORNO_POINT;
  // Some of the texts bring a leading space of their own.
  const terms = earn(keepTogether(formatPrice(price)), points).trim();
  return (
    <Text center xsBody>
      {strings.JOIN()} <Text xsBodyBold>{terms}</Text> {strings.REDEEM_FOR_PIZZA()}
    </Text>
  );
};
