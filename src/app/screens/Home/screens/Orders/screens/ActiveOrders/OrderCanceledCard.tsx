import {StyleSheet} from 'react-native';

import {AlertText} from '@/app/components/AlertText';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {spacingTokens} from '@/app/styles';
import {mapCanceledDate} from '@/utils/dates';
import Cancelled from '@drawings/cancelled.svg';

import {OrderCard} from '../../components/OrderCard';
import {strings} from '../../texts';

import type {CanceledOrder} from './useCanceledOrder';

export const OrderCanceledCard = ({id, createdAt}: CanceledOrder) => {
  const navigation = useScreenNavigation();
  return (
    <OrderCard style={styles.card}>
      <Cancelled size={136} />
      <AlertText center sBodyBold error700 style={styles.title}>
        {strings.ORDER_CANCELED()}
      </AlertText>
      <Text center xxsBody grey300>
        {`${strings.ORDER_NUMBER(id)} | ${mapCanceledDate(createdAt)}`}
      </Text>
      <IconButton
        large
        primary
        style={styles.button}
        title={strings.GO_TO_MENU()}
        onPress={() => navigation.navigate('Menu')}
      />
    </OrderCard>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  card: {alignItems: 'center', gap: SPACING_SM, padding: SPACING_LG},
  title: {fontSize: 20},
  button: {alignSelf: 'stretch', marginTop: SPACING_XS},
});
