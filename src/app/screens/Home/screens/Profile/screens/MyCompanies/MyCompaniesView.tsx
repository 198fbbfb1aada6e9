import {ScrollView, StyleSheet, View} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {ErrorView} from '@/app/components/ErrorView';
import {LoadFailure} from '@/app/components/LoadFailure';
import {Loader} from '@/app/components/Loader';
import {Separator} from '@/app/components/Separator';
import {TextLink} from '@/app/components/TextLink';
import {colors, spacingTokens} from '@/app/styles';
import type {Company} from '@/store/auth/types';
import Bill from '@drawings/ic_boleta.svg';

import {CompanyCard} from './CompanyCard';
import {strings} from './texts';

interface Props {
  companies: readonly Company[];
  loading: boolean;
  /** The problem of the last load. */
  error: unknown;
  onRetry: () => void;
  /** Without a company, for a new one. */
  onOpenForm: (company?: Company) => void;
}

const Content = ({companies, loading, error, onRetry, onOpenForm}: Props) => {
  if (loading) return <Loader pizzaBox />;
  if (error) return <LoadFailure acceptText={strings.RETRY()} error={error} onRetry={onRetry} />;

  return (
    <>
      <ScrollView contentContainerStyle={styles.list}>
        <Separator text={strings.MY_COMPANIES()} />
        {companies.map(company => (
          <CompanyCard company={company} key={company.id} onPress={onOpenForm} />
        ))}
        {companies.length === 0 && <ErrorView asset={Bill} handleError={null} title={strings.NO_COMPANIES()} />}
      </ScrollView>
      <View style={styles.footer}>
        <TextLink onPress={() => onOpenForm()} title={strings.ADD_COMPANY()} />
      </View>
    </>
  );
};

export const MyCompaniesView = (props: Props) => (
  <BottomInset style={styles.screen}>
    <Content {...props} />
  </BottomInset>
);

const {SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  list: {flexGrow: 1, gap: SPACING_MD, padding: SPACING_MD},
  footer: {padding: SPACING_MD, borderTopWidth: 1, borderTopColor: colors.separator},
});
