import {StyleSheet} from 'react-native';

import {strings} from '@/app/components/Addresses/texts';
import {BottomInset} from '@/app/components/BottomInset';
import {ErrorView} from '@/app/components/ErrorView';
import {LoadFailure} from '@/app/components/LoadFailure';
import {Loader} from '@/app/components/Loader';
import {Separator} from '@/app/components/Separator';
import {SwipeToDeleteList} from '@/app/components/SwipeToDeleteList';
import {colors, spacingTokens} from '@/app/styles';
import type {SavedAddress} from '@/store/auth/types';
import EmptyList from '@drawings/empty-addresses.svg';

import {AddressCard} from './AddressCard';

interface Props {
  title: string;
  addresses: readonly SavedAddress[];
  loading: boolean;
  /** The problem of the last load. */
  error: unknown;
  handleError: () => void;
  onAddressClicked: (address: SavedAddress) => void;
  onAddressDeleted: (address: SavedAddress) => Promise<unknown>;
}

const Content = ({title, addresses, loading, error, handleError, onAddressClicked, onAddressDeleted}: Props) => {
  if (error) return <LoadFailure error={error} loading={loading} onRetry={handleError} />;
  if (addresses.length === 0) {
    return <ErrorView asset={EmptyList} handleError={null} loading={loading} title={strings.NO_ADDRESSES()} />;
  }
  if (loading) return <Loader pizzaBox />;

  return (
    <SwipeToDeleteList
      data={addresses}
      keyExtractor={({id}) => String(id)}
      ListHeaderComponent={<Separator style={styles.header} text={title} />}
      onClickItem={onAddressClicked}
      onDeleteItem={onAddressDeleted}
      renderItem={AddressCard}
    />
  );
};

export const AddressList = (props: Props) => (
  <BottomInset style={styles.screen}>
    <Content {...props} />
  </BottomInset>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  header: {paddingTop: spacingTokens.SPACING_MD, paddingHorizontal: spacingTokens.SPACING_MD},
});
