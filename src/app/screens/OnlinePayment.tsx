import {useEffect, useState} from 'react';

import {PaymentWebView} from '@/app/components/PaymentWebView';
import {accessibleNames} from '@/app/components/accessibleNames';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {buildValue} from '@/config/build';
import {openAppLink} from '@/platform/appLink';
import payment from '@/store/payment/actions';
import {getGatewayPage, getReturnAction, isFirebaseDynamicLink} from '@/store/payment/gatewayPages';
import {PAYMENT_METHODS} from '@/store/payment/methods';
import {getBaseUrl, isUnderUrl} from '@/utils/urls';

type Props = ScreenProps<'OnlinePayment'>;

const isReturnUrl = (url: string) => isUnderUrl(url, buildValue('WEB_BASE_URL'));

const shouldStartLoadWithRequest = (url: string) => {
  if (!isFirebaseDynamicLink(url)) return true;
  void openAppLink(url);
  return false;
};

const readFormData = (message: string): Record<string, unknown> => {
  try {
    const value = JSON.parse(message);
    return value && typeof value === 'object' ? value : {};
  } catch {
    return {};
  }
};

const GatewayPage = ({navigation, params: {orderId, htmlForm}}: Props) => {
  const dispatch = useDispatch();
  const selectedMethod = useSelector(state => state.payment.paymentMethod);
  const onlinePayment = useSelector(state => state.payment.onlinePayment);
  // Both change in the store during a payment, and a new source would load the gateway's page again.
  const [{method, page, source}] = useState(() => {
    const gateway = getGatewayPage(selectedMethod);
    return {
      method: selectedMethod ?? '',
      page: gateway,
      source: htmlForm ? {html: htmlForm} : gateway?.source?.(onlinePayment ?? {}),
    };
  });
  // This page posts its result, and never returns to a URL.
  const isCardForm = method === PAYMENT_METHODS.MERCADO_PAGO;

  useEffect(() => () => void dispatch(payment.leaveOnlinePayment(orderId)), [dispatch, orderId]);

  const handleNavigationStateEnded = (url: string) => {
    if (page?.isSuccesfullPayment(url)) void dispatch(payment.confirmOnlinePayment(page.confirmData(url), orderId));
    else void dispatch(payment.cancelOnlinePayment(getReturnAction(url) ?? '', orderId));
  };

  const handleNavigationStateChanged = (url: string, title: string) => {
    // The form that posts to the gateway has neither a title nor a host.
    if (url.startsWith('http')) navigation.setParams({onlinePaymentRoute: title || getBaseUrl(url)});
  };

  const handleMessage = (message: string) => {
    const form = readFormData(message);
    if (page?.isSuccesfullPayment(form)) void dispatch(payment.confirmOnlinePayment(page.confirmData(form), orderId));
  };

  return (
    <PaymentWebView
      isHTMLSource={method.includes(PAYMENT_METHODS.INGENICO) && Boolean(htmlForm)}
      onMessage={isCardForm ? handleMessage : undefined}
      onNavigationStateChanged={handleNavigationStateChanged}
      onNavigationStateEnded={handleNavigationStateEnded}
      onShouldStartLoadWithRequest={shouldStartLoadWithRequest}
      source={source}
      stopRedirectionCondition={isCardForm ? undefined : isReturnUrl}
      title={accessibleNames.paymentPage}
    />
  );
};

/** Shows the gateway's page for an order, and confirms or cancels the payment when the gateway returns. */
const OnlinePaymentScreen = (props: Props) => (
  <GatewayPage key={`${props.params.orderId} ${props.params.openedAt}`} {...props} />
);

export default OnlinePaymentScreen;
