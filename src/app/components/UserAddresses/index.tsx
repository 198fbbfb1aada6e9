import {ScrollView, StyleSheet, View} from 'react-native';

import type {ChosenAddress} from '@/app/components/AddressAutocomplete';
import {Text} from '@/app/components/Text';
import {withLoading} from '@/app/components/withLoading';
import {spacingTokens} from '@/app/styles';
import type {Address} from '@/utils/addresses';

import {AddressSuggestionItem} from './AddressSuggestionItem';
import {strings} from './texts';

interface Props {
  addresses?: readonly Address[];
  recentAddresses: readonly Address[];
  onAddressSelected: (address: ChosenAddress) => void;
}

interface SectionProps extends Omit<Props, 'recentAddresses'> {
  title: string;
  displayKind?: boolean;
}

const AddressSectionList = ({addresses, title, displayKind = false, onAddressSelected}: SectionProps) => {
  if (!addresses?.length) return null;
  return (
    <View style={styles.section}>
      <Text textProps={{role: 'heading'}} xsHeading>
        {title}
      </Text>
      {addresses.map(address => (
        <AddressSuggestionItem
          key={`${address.id} ${address.textAddress}`}
          address={address}
          displayKind={displayKind}
          onAddressSelected={onAddressSelected}
        />
      ))}
    </View>
  );
};

const Suggestions = ({addresses, recentAddresses, onAddressSelected}: Props) => (
  <ScrollView keyboardShouldPersistTaps="handled" style={styles.block}>
    <AddressSectionList
      addresses={addresses}
      displayKind
      onAddressSelected={onAddressSelected}
      title={strings.SAVED_ADDRESSES()}
    />
    <AddressSectionList
      addresses={recentAddresses}
      onAddressSelected={onAddressSelected}
      title={strings.RECENTLY_USED_ADDRESSES()}
    />
  </ScrollView>
);

/** The customer's saved and recently used addresses, to pick one from. */
export const AddressSuggestions = withLoading(({loading}: {loading?: boolean}) => loading)(Suggestions);

const styles = StyleSheet.create({
  block: {width: '100%'},
  section: {gap: spacingTokens.SPACING_XS, marginTop: spacingTokens.SPACING_MD},
});
