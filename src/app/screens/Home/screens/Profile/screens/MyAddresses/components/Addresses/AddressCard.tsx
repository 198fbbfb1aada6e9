import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {addressType} from '@/app/components/UserAddresses/helpers';
import {colors, spacingTokens} from '@/app/styles';
import type {IconName} from '@/config/icons';
import type {Address} from '@/utils/addresses';

const ICONS: Partial<Record<string, IconName>> = {
  home: 'home-outline',
  work: 'briefcase-outline',
  couple: 'heart-outline',
};

const addressTypeIcon = (kind = ''): IconName => ICONS[kind] ?? 'location-outline';

export const AddressCard = ({item: {kind, textAddress}}: {item: Address}) => (
  <View style={styles.card}>
    <Icon color={colors.grey300} name={addressTypeIcon(kind)} size={20} />
    <View style={styles.texts}>
      <Text xxsBodyBold>{addressType(kind)}</Text>
      <Text textProps={{numberOfLines: 1}} xxsBody>
        {textAddress}
      </Text>
    </View>
  </View>
);

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_SM,
    padding: SPACING_MD,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  texts: {flex: 1},
});
