import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import type {Company} from '@/store/auth/types';
import Building from '@drawings/ic_build.svg';

import {getIdentification} from './companyInfo';
import {strings} from './texts';

interface Props {
  company: Company;
  onPress: (company: Company) => void;
}

export const CompanyCard = ({company, onPress}: Props) => (
  <View aria-label={company.name} role="group" style={[styles.box, company.active && styles.activeBox]}>
    {company.active && (
      <Text xxsBodyBold style={styles.badge}>
        {strings.ACTIVE()}
      </Text>
    )}
    <Building size={20} />
    <View style={styles.details}>
      <Text xsBodyBold>{company.name}</Text>
      <Text xxsBody grey300>
        {getIdentification(company)}
      </Text>
      <IconButton
        link
        accessibilityLabel={`${strings.EDIT_COMPANY()} ${company.name}`}
        onPress={() => onPress(company)}
        style={styles.edit}
        title={strings.EDIT_COMPANY()}
      />
    </View>
  </View>
);

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: SPACING_SM,
    padding: SPACING_MD,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: colors.grey50,
    backgroundColor: colors.white,
  },
  activeBox: {borderColor: colors.success500},
  badge: {
    position: 'absolute',
    top: -10,
    right: SPACING_MD,
    paddingHorizontal: SPACING_XS,
    lineHeight: 18,
    color: colors.success500,
    backgroundColor: colors.white,
  },
  details: {flex: 1, alignItems: 'flex-start', gap: 2},
  edit: {alignSelf: 'flex-start', marginTop: SPACING_XS},
});
