import {StyleSheet, View} from 'react-native';

import {AddressAutocomplete, type ChosenAddress} from '@/app/components/AddressAutocomplete';
import {ROW_HEIGHT} from '@/app/components/AddressAutocomplete/rows';
import {Announcement} from '@/app/components/Announcement';
import {BottomInset, useInsets} from '@/app/components/BottomInset';
import {Text} from '@/app/components/Text';
import {AddressSuggestions} from '@/app/components/UserAddresses';
import {withKeyboardStyle} from '@/app/components/withKeyboardStyle';
import {withLoading} from '@/app/components/withLoading';
import {colors, spacingTokens} from '@/app/styles';
import {strings as app} from '@/config/texts/app';
import {KeyboardAvoidingView} from '@/platform/KeyboardAvoidingView';
import type {Address} from '@/utils/addresses';

import {WelcomeWorld} from './WelcomeWorld';
import {strings} from './texts';

interface Props {
  /** Null for a customer without an account. */
  name: string | null;
  input: string;
  displayList: boolean;
  /** The position, or the chosen address, is being looked up. */
  isSearching: boolean;
  addresses: readonly Address[];
  recentAddresses: readonly Address[];
  onFocus: () => void;
  onChangeText: (text: string) => void;
  onAddressSelected: (address: ChosenAddress) => void;
  onGetLocalPosition: () => void;
}

const KeyboardView = withKeyboardStyle(View);

const Content = (props: Props) => {
  const {name, input, displayList, onFocus, onChangeText, onAddressSelected} = props;
  const {top} = useInsets();
  return (
    <BottomInset style={[styles.screen, {paddingTop: top}]}>
      <KeyboardAvoidingView style={styles.fill}>
        <View style={styles.content}>
          <KeyboardView hideOnKeyboard style={styles.world}>
            <WelcomeWorld />
          </KeyboardView>
          {name !== null && (
            <Text center mHeading textProps={{role: 'heading'}}>
              {strings.HELLO(name)}
            </Text>
          )}
          <Announcement namesScreen>{strings.TELL_US_YOUR_ADDRESS()}</Announcement>
          <Text center sBody style={styles.subtitle}>
            {strings.TELL_US_YOUR_ADDRESS()}
          </Text>
          <AddressAutocomplete
            clearTextInput={() => onChangeText('')}
            displayList={displayList}
            fill
            loading={props.isSearching}
            onCurrentLocation={props.onGetLocalPosition}
            onPress={onAddressSelected}
            placeholder={app.ADDRESS_PLACEHOLDER()}
            textInputProps={{value: input, onChangeText, onFocus}}
          >
            <View style={[styles.fill, displayList && styles.belowList]}>
              <AddressSuggestions
                addresses={props.addresses}
                onAddressSelected={onAddressSelected}
                recentAddresses={props.recentAddresses}
              />
            </View>
          </AddressAutocomplete>
        </View>
      </KeyboardAvoidingView>
    </BottomInset>
  );
};

export const EnterAddressView = withLoading(({loading}: {loading?: boolean}) => loading, true)(Content);

const {SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  fill: {flex: 1},
  // The close button floats above the top.
  content: {flex: 1, paddingTop: 48, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_MD},
  world: {alignItems: 'center', marginBottom: SPACING_MD},
  subtitle: {marginBottom: SPACING_MD},
  belowList: {marginTop: ROW_HEIGHT},
});
