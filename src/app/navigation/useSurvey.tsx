import {useEffect, useRef} from 'react';

import {accessibleNames} from '@/app/components/accessibleNames';
import {lazyComponent} from '@/app/components/lazyComponent';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {getScreenKey} from '@/store/nav/model';
import {isOrderingSelector} from '@/store/order/selectors';
import {npsNotificationSelector} from '@/store/pushNotifications/selectors';
import type {RootState, Thunk} from '@/store/types';

const NpsSurveyModal = lazyComponent(() => import('@/app/screens/NpsSurveyModal'));

const SURVEY_DELAY_MS = 1000;

const isBusySelector = (state: RootState) => isOrderingSelector(state) || state.dialog.dialogs.length > 0;

/** Leaves every screen open, such as a pizza that is being put together. */
const openSurvey =
  (url: string): Thunk =>
  (dispatch, getState, {nav}) => {
    const wrapperModalProps = {accessibilityLabel: accessibleNames.survey, shouldShowClose: true};
    const content = <NpsSurveyModal url={url} />;
    dispatch(nav.push(getScreenKey(getState().nav), 'Modal', {content, wrapperModalProps}));
  };

/**
 * Opens the satisfaction survey when the customer presses its push notification, wherever they are in the app; after an
 * order that is under way, and after a dialog.
 */
export const useSurvey = () => {
  const dispatch = useDispatch();
  const notification = useSelector(npsNotificationSelector);
  const isBusy = useSelector(isBusySelector);
  // The end of a later order must not open it again.
  const opened = useRef<typeof notification>(undefined);

  useEffect(() => {
    const {url} = notification;
    if (!url || isBusy || notification === opened.current) return undefined;
    const timer = setTimeout(() => {
      opened.current = notification;
      dispatch(openSurvey(url));
    }, SURVEY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isBusy, notification]);
};
