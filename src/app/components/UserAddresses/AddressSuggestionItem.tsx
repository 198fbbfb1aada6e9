import {StyleSheet, View} from 'react-native';

import type {ChosenAddress} from '@/app/components/AddressAutocomplete';
import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import type {Address} from '@/utils/addresses';

import {addressType, addressTypeIcon} from './helpers';

interface Props {
  address: Address;
  displayKind: boolean;
  onAddressSelected: (address: ChosenAddress) => void;
}

export const AddressSuggestionItem = ({address, displayKind, onAddressSelected}: Props) => (
  <Touchable onPress={() => onAddressSelected({...address, address: address.textAddress ?? ''})} style={styles.card}>
    <Icon color={colors.grey300} name={addressTypeIcon(address.kind)} size={20} />
    <View style={styles.texts}>
      {displayKind && <Text xxsBodyBold>{addressType(address.kind)}</Text>}
      <Text xxsBody>{address.textAddress}</Text>
    </View>
  </Touchable>
);

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_SM,
    minHeight: 56,
    paddingHorizontal: SPACING_SM,
    paddingVertical: SPACING_XS,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grey50,
  },
  texts: {flex: 1},
});
