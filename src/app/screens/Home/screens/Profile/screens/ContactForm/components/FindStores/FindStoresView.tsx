import type {ComponentProps} from 'react';
import {StyleSheet, View} from 'react-native';

import {AddressAutocomplete, type ChosenAddress} from '@/app/components/AddressAutocomplete';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {Stores} from '@/app/components/Stores';
import {Text} from '@/app/components/Text';
import {strings} from '@/app/screens/Home/screens/Profile/texts';
import {colors, spacingTokens} from '@/app/styles';
import {strings as app} from '@/config/texts/app';
import {KeyboardAvoidingView} from '@/platform/KeyboardAvoidingView';

interface Props extends ComponentProps<typeof Stores> {
  text: string;
  hasPlace: boolean;
  onChangeText: (text: string) => void;
  onChoosePlace: (place: ChosenAddress) => void;
  onConfirm: () => void;
}

export const FindStoresView = (props: Props) => {
  const {text, hasPlace, onChangeText, onChoosePlace, onConfirm, ...stores} = props;
  return (
    <KeyboardAwareScreen buttonDisabled={!hasPlace} onSubmit={onConfirm} primaryBtn showButton style={styles.screen}>
      <Text center style={styles.description} xsBody>
        {strings.FIND_STORES_DESCRIPTION()}
      </Text>
      <KeyboardAvoidingView isBelowHeader style={styles.fill}>
        <AddressAutocomplete
          clearTextInput={() => onChangeText('')}
          fill
          onPress={onChoosePlace}
          placeholder={app.ADDRESS_PLACEHOLDER()}
          predefinedPlaces={[]}
          textInputProps={{value: text, onChangeText}}
        >
          <View style={styles.fill}>{hasPlace && <Stores {...stores} />}</View>
        </AddressAutocomplete>
      </KeyboardAvoidingView>
    </KeyboardAwareScreen>
  );
};

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  // The list scrolls, and not the screen.
  screen: {flex: 1, paddingTop: SPACING_SM, backgroundColor: colors.white},
  description: {marginBottom: SPACING_MD},
  fill: {flex: 1},
});
