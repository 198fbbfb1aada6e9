import {ActivityIndicator, FlatList, StyleSheet, View} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {ErrorView} from '@/app/components/ErrorView';
import {IconButton} from '@/app/components/IconButton';
import {LoadFailure} from '@/app/components/LoadFailure';
import {Loader} from '@/app/components/Loader';
import {Separator} from '@/app/components/Separator';
import {Text} from '@/app/components/Text';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, spacingTokens} from '@/app/styles';
import {strings as home} from '@/config/texts/home';
import type {UsedCoupons} from '@/store/auth/types';
import {getProblemMessage} from '@/utils/errors';
import NoList from '@drawings/ic_no_list.svg';

import {CouponItem} from './CouponItem';
import {strings} from './texts';

interface Props {
  /** Absent until they have loaded once. */
  coupons?: UsedCoupons['page'];
  /** The last request was for a later page, so what is listed stays whatever comes of it. */
  isPaging: boolean;
  loading: boolean;
  /** The problem of the last load. */
  error: unknown;
  handleEndReached: () => void;
  handleError: () => void;
}

const RowSeparator = () => <Separator style={styles.separator} />;

const Footer = ({loading, error, handleError}: Pick<Props, 'loading' | 'error' | 'handleError'>) => (
  <View style={styles.footer}>
    {loading && <ActivityIndicator aria-label={accessibleNames.loading} color={colors.basil500} />}
    {!loading && Boolean(error) && (
      <>
        <Text center xsBody grey400>
          {getProblemMessage(error)}
        </Text>
        <IconButton borderless secondary onPress={handleError} title={home.TRY_AGAIN()} />
      </>
    )}
  </View>
);

const Content = ({coupons, isPaging, loading, error, handleEndReached, handleError}: Props) => {
  if (loading && !isPaging) return <Loader pizzaBox />;
  if (!coupons?.length || (error && !isPaging)) {
    const view = coupons?.length === 0 ? {asset: NoList, title: strings.NO_COUPONS()} : {};
    return error ? (
      <LoadFailure {...view} error={error} onRetry={handleError} />
    ) : (
      <ErrorView {...view} handleError={null} />
    );
  }

  return (
    <FlatList
      ItemSeparatorComponent={RowSeparator}
      ListFooterComponent={<Footer error={error} handleError={handleError} loading={loading} />}
      ListHeaderComponent={<Separator style={styles.heading} text={strings.MY_COUPONS()} />}
      contentContainerStyle={styles.list}
      data={coupons}
      keyExtractor={({id}) => String(id)}
      renderItem={({item}) => <CouponItem code={item.code} />}
      showsVerticalScrollIndicator={false}
      onEndReached={handleEndReached}
      onEndReachedThreshold={0.5}
    />
  );
};

export const CouponsList = (props: Props) => (
  <BottomInset style={styles.screen}>
    <Content {...props} />
  </BottomInset>
);

const {SPACING_SM, SPACING_MD, SPACING_XL} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  list: {padding: SPACING_MD},
  heading: {marginBottom: SPACING_MD},
  separator: {marginVertical: SPACING_SM},
  footer: {alignItems: 'center', justifyContent: 'center', minHeight: 2 * SPACING_XL, paddingTop: SPACING_MD},
});
