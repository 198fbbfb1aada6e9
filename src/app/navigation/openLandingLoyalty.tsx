import type {ModalWrapperProps} from '@/app/components/ModalWrapper';
import {lazyComponent} from '@/app/components/lazyComponent';
import {strings} from '@/config/texts/app';
import type {Thunk} from '@/store/types';

const LandingLoyaltyContainer = lazyComponent(
  () => import('@/app/screens/Home/screens/Points/components/LandingLoyalty'),
);

/** Opens the landing page of the loyalty programme on a card. */
export const openLandingLoyalty =
  (wrapperModalProps?: ModalWrapperProps): Thunk =>
  (dispatch, _getState, {nav}) =>
    dispatch(
      nav.navigate('Modal', {
        content: <LandingLoyaltyContainer />,
        wrapperModalProps: {accessibilityLabel: strings.FORNO_POINTS(), shouldShowClose: true, ...wrapperModalProps},
      }),
    );
