import {useEffect, useRef} from 'react';

import {accessibleNames} from '@/app/components/accessibleNames';
import {lazyComponent} from '@/app/components/lazyComponent';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useSelector} from '@/app/useSelector';
import {isOrderingSelector} from '@/store/order/selectors';
import {npsNotificationSelector} from '@/store/pushNotifications/selectors';

const NpsSurveyModal = lazyComponent(() => import('./components/NpsSurveyModal'));

const SURVEY_DELAY_MS = 1000;

/** Opens the satisfaction survey when the customer came from its push notification; after an order that is under way. */
export const useSurvey = () => {
  const navigation = useScreenNavigation();
  const notification = useSelector(npsNotificationSelector);
  const isOrdering = useSelector(isOrderingSelector);
  // The end of a later order must not open it again.
  const opened = useRef<typeof notification>(undefined);

  useEffect(() => {
    const {url} = notification;
    if (!url || isOrdering || notification === opened.current) return undefined;
    const wrapperModalProps = {accessibilityLabel: accessibleNames.survey, shouldShowClose: true};
    const timer = setTimeout(() => {
      opened.current = notification;
      navigation.navigate('Modal', {content: <NpsSurveyModal url={url} />, wrapperModalProps});
    }, SURVEY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isOrdering, navigation, notification]);
};
