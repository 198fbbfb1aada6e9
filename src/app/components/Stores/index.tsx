import {FlatList, StyleSheet, View} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {Loader} from '@/app/components/Loader';
import {Separator} from '@/app/components/Separator';
import {StoreInfoCard, type StoreInfoCardProps} from '@/app/components/StoreInfoCard';
import {spacingTokens} from '@/app/styles';
import type {Store} from '@/store/delivery/types';
import {getProblemMessage} from '@/utils/errors';
import LocationError from '@drawings/ic_location_error.svg';

import {strings} from './texts';

interface Props extends Pick<StoreInfoCardProps, 'selected' | 'onPress'> {
  stores: readonly Store[];
  loading: boolean;
  /** The problem of the last search. */
  error: unknown;
  onRetry: () => void;
}

const Gap = () => <View style={styles.gap} />;

/** The stores near an address, to choose one of them. */
export const Stores = ({stores, loading, error, onRetry, selected, onPress}: Props) => {
  if (loading) return <Loader />;
  // The back end's "no store here" is a client error.
  if (error && error !== 'CLIENT_ERROR') {
    return <ErrorView description={getProblemMessage(error)} handleError={onRetry} title={null} />;
  }
  if (stores.length === 0) {
    return (
      <ErrorView
        asset={LocationError}
        description={strings.DIRECTION_WRONG()}
        handleError={null}
        title={strings.OUT_OF_COVERAGE_AREA()}
      />
    );
  }

  return (
    <FlatList
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={<Separator style={styles.title} text={strings.AVAILABLE_STORES()} />}
      data={stores}
      extraData={selected}
      keyExtractor={({id}) => String(id)}
      keyboardShouldPersistTaps="handled"
      renderItem={({item, index}) => (
        <StoreInfoCard contactFormSearch index={index + 1} onPress={onPress} selected={selected} storeInfo={item} />
      )}
    />
  );
};

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  title: {paddingTop: SPACING_MD, paddingBottom: SPACING_SM},
  gap: {height: SPACING_SM},
});
