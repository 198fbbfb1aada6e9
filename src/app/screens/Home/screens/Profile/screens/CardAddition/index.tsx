import {useEffect, useState} from 'react';

import {PaymentWebView} from '@/app/components/PaymentWebView';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';
import {showFailureMessage} from '@/store/failure';
import {getQueryParams} from '@/utils/urls';

import {strings} from './texts';

/** The gateway's first pages are blank and only redirect. */
const isWorthShowing = (url: string) => Boolean(url) && !url.includes('inscription') && !url.includes('about:blank');

const isReturnUrl = (url: string) => url.includes('/oneclick?');

/** Saves a card that the customer types on the page of Chile's gateway. */
const CardAddition = ({navigation, params: {shouldUpdatePaymentMethod}}: ScreenProps<'CardAddition'>) => {
  const dispatch = useDispatch();
  const inscription = useSelector(state => state.auth.cardInscription);
  const loading = useSelector(state => state.auth.cardInscriptionLoading);
  const [keepLoading, setKeepLoading] = useState(true);

  useEffect(() => {
    void dispatch(auth.createCardInscription());
    return () => void dispatch(auth.cleanCardInscription());
  }, [dispatch]);

  const handleNavigationStateChanged = (url: string) => {
    if (isWorthShowing(url)) setKeepLoading(false);
  };

  const handleNavigationStateEnded = (url: string) => {
    const {error, message} = getQueryParams(url);
    if (error === 'false' && shouldUpdatePaymentMethod) void dispatch(auth.selectNewestCard());
    else if (error === 'false') void dispatch(auth.getCards());
    else if (typeof message === 'string' && message.includes('invalid'))
      dispatch(showFailureMessage(strings.DEFAULT_ADD_CARD_ERROR()));
    navigation.goBack();
  };

  const source = inscription?.token
    ? {uri: `${inscription.urlWebpay}?TBK_TOKEN=${encodeURIComponent(inscription.token)}`}
    : undefined;

  return (
    <PaymentWebView
      keepLoading={keepLoading}
      loading={loading}
      onNavigationStateChanged={handleNavigationStateChanged}
      onNavigationStateEnded={handleNavigationStateEnded}
      source={source}
      stopRedirectionCondition={isReturnUrl}
      title={strings.CARD_ADDITION()}
    />
  );
};

export default CardAddition;
