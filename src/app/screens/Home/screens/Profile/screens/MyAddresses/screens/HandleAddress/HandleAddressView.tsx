import {useRef, useState} from 'react';
import {StyleSheet, type TextInput, View} from 'react-native';

import {AddressAutocomplete} from '@/app/components/AddressAutocomplete';
import {AddressFormInput} from '@/app/components/Addresses/AddressFormInput';
import {addressKinds} from '@/app/components/Addresses/kinds';
import {CustomCheckboxList} from '@/app/components/CustomCheckboxList';
import {fieldIcons, FieldMessage} from '@/app/components/FieldParts';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import type {AddressKind} from '@/utils/addresses';
import {DISPATCH_NOTES_MAX_LENGTH} from '@/utils/validation/limits';

import {getAddressError, type SavedAddressForm} from './form';
import {strings} from './texts';

interface Props {
  form: SavedAddressForm;
  enabledKinds: readonly AddressKind[];
  disabled: boolean;
  loading: boolean;
  onChange: (changes: Partial<SavedAddressForm>) => void;
  onSubmit: () => void;
}

export const HandleAddressView = ({form, enabledKinds, disabled, loading, onChange, onSubmit}: Props) => {
  const {input, kind, apartmentDetails, dispatchNote} = form;
  const noteInput = useRef<TextInput>(null);
  const [isSearching, setSearching] = useState(false);
  const onChangeText = (text: string) => onChange(text ? {input: text} : {input: '', place: null});

  return (
    <KeyboardAwareScreen
      buttonDisabled={disabled}
      buttonStyle={styles.button}
      buttonTitle={strings.SAVE()}
      keyboardShouldPersistTaps="handled"
      loading={loading}
      onSubmit={onSubmit}
      primaryBtn
      scrollable
      showButton
      style={styles.screen}
    >
      <AddressAutocomplete
        clearTextInput={() => onChangeText('')}
        onPress={chosen => onChange({place: chosen, input: chosen.address})}
        placeholder={strings.ADDRESS()}
        predefinedPlaces={[]}
        textInputProps={{
          value: input,
          onChangeText,
          onFocus: () => setSearching(true),
          onBlur: () => setSearching(false),
        }}
      >
        <View style={styles.message}>
          <FieldMessage>{input && !isSearching ? getAddressError(form) : undefined}</FieldMessage>
        </View>
        <AddressFormInput
          labelIcon={fieldIcons.apartment}
          onChange={text => onChange({apartmentDetails: text})}
          onTextSubmitEditing={() => noteInput.current?.focus()}
          placeholder={strings.APARTMENT_DETAILS()}
          returnKeyType="next"
          value={apartmentDetails}
        />
        <AddressFormInput
          avalaibleCharacters
          labelIcon={fieldIcons.note}
          maxLength={DISPATCH_NOTES_MAX_LENGTH}
          onChange={text => onChange({dispatchNote: text})}
          placeholder={strings.DISPATCH_NOTES()}
          textRef={noteInput}
          value={dispatchNote}
        />
        <Text center style={styles.heading} textProps={{role: 'heading'}} xsBodyBold>
          {strings.ADDRESS_KIND()}
        </Text>
        <CustomCheckboxList
          enabledItems={enabledKinds}
          items={addressKinds}
          onChange={(_price, [chosen]) => onChange({kind: chosen?.option})}
          selected={addressKinds.filter(({option}) => option === kind)}
        />
      </AddressAutocomplete>
    </KeyboardAwareScreen>
  );
};

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  screen: {paddingTop: SPACING_MD},
  message: {minHeight: 26, paddingTop: 4},
  heading: {marginVertical: SPACING_XS},
  button: {marginTop: 0},
});
