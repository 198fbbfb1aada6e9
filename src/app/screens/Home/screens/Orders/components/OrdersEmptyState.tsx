import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {LoadFailure} from '@/app/components/LoadFailure';
import {RefreshControl} from '@/app/components/RefreshControl';
import {Text} from '@/app/components/Text';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {spacingTokens} from '@/app/styles';
import {isChile} from '@/config/country';
import {SESSION_ENDED} from '@/store/sessionChanges';
import Chef from '@drawings/ic_chef_no_orders.svg';
import PizzaBox from '@drawings/img_pizza_box.svg';

import {strings} from '../texts';

import {OrderCard} from './OrderCard';

interface Props {
  message: string;
  secondMessage?: string;
  /** The problem of the last load, if it has failed. */
  error: unknown;
  /** The retry button spins until this has settled. */
  onErrorAction: () => Promise<unknown>;
  refreshing: boolean;
  onRefresh: () => void;
}

const Frame = isChile ? View : OrderCard;
const Illustration = isChile ? PizzaBox : Chef;

/** Fills an order screen that has nothing to list, or whose list failed to load. It can be pulled to refresh. */
export const OrdersEmptyState = ({message, secondMessage, error, onErrorAction, refreshing, onRefresh}: Props) => {
  const navigation = useScreenNavigation();
  const [isRetrying, setRetrying] = useState(false);
  const hasFailed = Boolean(error) || isRetrying;

  const retry = () => {
    setRetrying(true);
    void onErrorAction().finally(() => setRetrying(false));
  };

  if (error === SESSION_ENDED) return <LoadFailure error={error} onRetry={retry} />;
  return (
    <ScrollView
      contentContainerStyle={styles.page}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      showsVerticalScrollIndicator={false}
    >
      <Frame style={styles.block}>
        <Illustration size={136} />
        <Text center mHeading={isChile} sBodyBold={!isChile} grey500 textProps={{role: 'heading'}}>
          {hasFailed ? strings.ON_ERROR_ORDER() : message}
        </Text>
        {!!secondMessage && !hasFailed && (
          <Text center xxsBody grey300>
            {secondMessage}
          </Text>
        )}
        <IconButton
          large
          primary
          loading={isRetrying}
          style={styles.button}
          title={hasFailed ? strings.RETRY() : strings.GO_TO_MENU()}
          onPress={hasFailed ? retry : () => navigation.navigate('Menu')}
        />
      </Frame>
    </ScrollView>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  page: {flexGrow: 1, justifyContent: 'center', padding: SPACING_MD},
  block: {alignItems: 'center', gap: SPACING_SM, padding: SPACING_LG},
  button: {alignSelf: isChile ? 'center' : 'stretch', minWidth: 180, marginTop: SPACING_XS},
});
