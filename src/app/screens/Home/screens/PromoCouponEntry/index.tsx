import {ModalWrapper} from '@/app/components/ModalWrapper';
import type {ScreenProps} from '@/app/navigation/ScreenHost';

import {CouponEntryForm} from './CouponEntryForm';
import {strings} from './texts';

/** The card where the customer types or scans a coupon or a gift card. */
const PromoCouponEntry = ({navigation}: ScreenProps<'PromoCouponEntry'>) => (
  <ModalWrapper
    shouldShowGoBack
    title={strings.TITLE()}
    updateGestureResponseDistance={gestureResponseDistance => navigation.setParams({gestureResponseDistance})}
  >
    <CouponEntryForm />
  </ModalWrapper>
);

export default PromoCouponEntry;
