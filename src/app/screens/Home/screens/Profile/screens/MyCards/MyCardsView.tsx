import {ScrollView, StyleSheet} from 'react-native';

import {PaymentMethodsList} from '@/app/components/PaymentMethodsList';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import type {CardToDelete} from '@/app/v3/components/PaymentMethod';
import type {PaymentMethodDescriptor} from '@/store/payment/descriptors';

import {strings} from './texts';

interface Props {
  tiles: readonly PaymentMethodDescriptor[];
  /** There may be cards but no tiles: they show only where the selected store accepts them. */
  hasNoCards: boolean;
  onSelect: (key: string) => void;
  onDeleteCard: (card: CardToDelete) => void;
}

export const MyCardsView = ({tiles, hasNoCards, ...actions}: Props) => (
  <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
    <PaymentMethodsList {...actions} items={tiles} title={strings.MY_CARDS()} />
    {hasNoCards && !tiles.length && (
      <Text center xsBody grey400 style={styles.empty}>
        {strings.NO_CARDS()}
      </Text>
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: {paddingBottom: spacingTokens.SPACING_LG},
  empty: {padding: spacingTokens.SPACING_LG},
});
