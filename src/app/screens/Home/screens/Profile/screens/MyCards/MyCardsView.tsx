import {ScrollView, StyleSheet} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {ErrorView} from '@/app/components/ErrorView';
import {LoadFailure} from '@/app/components/LoadFailure';
import {Loader} from '@/app/components/Loader';
import {PaymentMethodsList} from '@/app/components/PaymentMethodsList';
import {spacingTokens} from '@/app/styles';
import type {CardToDelete} from '@/app/v3/components/PaymentMethod';
import type {PaymentMethodDescriptor} from '@/store/payment/descriptors';
import NoList from '@drawings/ic_no_list.svg';

import {strings} from './texts';

interface EmptyProps {
  loading: boolean;
  /** The problem of the last load. */
  error: unknown;
  onRetry: () => void;
}

interface Props extends EmptyProps {
  tiles: readonly PaymentMethodDescriptor[];
  /** There may be cards but no tiles: they show only where the selected store accepts them. */
  hasNoCards: boolean;
  onSelect: (key: string) => void;
  onDeleteCard: (card: CardToDelete) => void;
}

const NoCards = ({loading, error, onRetry}: EmptyProps) => {
  if (loading) return <Loader />;
  if (error) return <LoadFailure error={error} onRetry={onRetry} title={null} />;
  return <ErrorView asset={NoList} handleError={null} title={strings.NO_CARDS()} />;
};

export const MyCardsView = ({tiles, hasNoCards, loading, error, onRetry, ...actions}: Props) => (
  <BottomInset style={styles.screen}>
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
      <PaymentMethodsList {...actions} items={tiles} title={strings.MY_CARDS()} />
      {hasNoCards && !tiles.length && <NoCards error={error} loading={loading} onRetry={onRetry} />}
    </ScrollView>
  </BottomInset>
);

const styles = StyleSheet.create({
  screen: {flex: 1},
  content: {flexGrow: 1, paddingBottom: spacingTokens.SPACING_LG},
});
