import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {LoadFailure} from '@/app/components/LoadFailure';
import {Loader} from '@/app/components/Loader';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import orders from '@/store/order/actions';
import {orderStatus} from '@/store/order/status';
import type {Order} from '@/store/order/types';
import {paymentMethodData} from '@/store/payment/descriptors';
import {SESSION_ENDED} from '@/store/sessionChanges';
import Warning from '@drawings/error.svg';

import {retryOrder} from '../retryOrder';
import {strings} from '../texts';

const Title = ({children}: {children: string}) => (
  <Text center sBodyBold textProps={{role: 'heading'}}>
    {children}
  </Text>
);

/**
 * An order whose online payment is being validated or has failed. Trying again opens the checkout with its lines. Once the
 * session has ended, only the customer's sign-in lets the app ask how the payment went.
 */
export const OnlinePaymentStatus = ({order}: {order: Order}) => {
  const {id, status, paymentMethod} = order;
  const dispatch = useDispatch();
  const isProcessing = useSelector(({payment}) => payment.paymentProcessingIds.includes(id));
  const problem = useSelector(state => state.order.activeOrdersError);
  const hasFailed = status === orderStatus.PAYMENT_FAILED;

  if (isProcessing && !hasFailed && problem === SESSION_ENDED) {
    return <LoadFailure error={problem} onRetry={() => void dispatch(orders.getActiveOrders())} />;
  }
  if (isProcessing && !hasFailed) {
    return (
      <View style={styles.block}>
        <Title>{strings.PAYMENT_IN_PROCESS()}</Title>
        <View style={styles.spinner}>
          <Loader />
        </View>
      </View>
    );
  }

  const methodName = paymentMethodData(paymentMethod)?.name;
  return (
    <View style={styles.block}>
      <Warning size={88} />
      <Title>{methodName ? strings.RETRY_PAYMENT_TITLE(methodName) : strings.RETRY_PAYMENT_TITLE_NO_METHOD()}</Title>
      <Text center xsBody grey300>
        {strings.RETRY_PAYMENT_MESSAGE()}
      </Text>
      {hasFailed && (
        <IconButton
          large
          primary
          style={styles.button}
          title={strings.RETRY_PAYMENT_BUTTON()}
          onPress={() => dispatch(retryOrder(order))}
        />
      )}
    </View>
  );
};

const {SPACING_XS, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  block: {alignItems: 'center', gap: SPACING_XS, padding: SPACING_LG},
  spinner: {width: 50, height: 50},
  button: {alignSelf: 'stretch', marginTop: SPACING_XS},
});
