import {ScrollView, StyleSheet} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {PaymentMethodsList} from '@/app/components/PaymentMethodsList';
import {spacingTokens} from '@/app/styles';
import type {CardToDelete} from '@/app/v3/components/PaymentMethod';
import type {PaymentMethodDescriptor} from '@/store/payment/descriptors';
import NoList from '@drawings/ic_no_list.svg';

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
    {hasNoCards && !tiles.length && <ErrorView asset={NoList} handleError={null} title={strings.NO_CARDS()} />}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: {flexGrow: 1, paddingBottom: spacingTokens.SPACING_LG},
});
