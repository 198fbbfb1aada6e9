import {memo, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {addressKinds} from '@/app/components/Addresses/kinds';
import {fieldIcons} from '@/app/components/FieldParts';
import {RoundCheckbox} from '@/app/components/RoundCheckbox';
import {Text} from '@/app/components/Text';
import {TextField} from '@/app/components/TextField';
import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {enabledKinds} from '@/store/auth/userFlowHelpers';
import type {DeliveryDetails} from '@/store/delivery/types';
import {ADDRESS_TYPES, getAddressText} from '@/utils/addresses';
import {DISPATCH_NOTES_MAX_LENGTH} from '@/utils/validation/limits';

import {DropdownField} from './DropdownField';
import {apartmentDetailsMaxLength, isDispatchNotesRequired} from './constants';
import {strings} from './texts';

interface Props {
  details: DeliveryDetails;
  /** Receives only what has changed: two fields can change before the next render. */
  onChange: (changes: DeliveryDetails) => void;
  /** Offers to save the address. */
  canSave: boolean;
}

/** What the courier needs to know beyond the address. */
export const DeliveryDetailsFields = memo(function DeliveryDetailsFields({details, onChange, canSave}: Props) {
  const {apartmentDetails, dispatchNote, kind} = details;
  const [isNoteTouched, setNoteTouched] = useState(false);
  const [showKinds, setShowKinds] = useState(false);
  const addresses = useSelector(state => state.auth.addresses);
  const [freeKind = ADDRESS_TYPES.HOME] = enabledKinds(addresses);
  // There is one address of each kind, so saving another replaces it.
  const kinds = addressKinds.map(({id, option, title}) => {
    const saved = addresses.find(address => address.kind === option);
    return {id, option, title: saved ? strings.REPLACES_ADDRESS(title, getAddressText(saved)) : title};
  });

  const chooseKind = (chosen: DeliveryDetails['kind']) => {
    setShowKinds(false);
    onChange({kind: chosen});
  };

  const noteField = (
    <TextField
      avalaibleCharacters
      error={strings.REQUIRED_VALUE()}
      invalid={isDispatchNotesRequired && isNoteTouched && !dispatchNote}
      labelIcon={fieldIcons.note}
      maxLength={DISPATCH_NOTES_MAX_LENGTH}
      onChange={text => {
        setNoteTouched(true);
        onChange({dispatchNote: text});
      }}
      placeholder={strings.DISPATCH_NOTE_PLACEHOLDER()}
      value={dispatchNote}
    />
  );

  return (
    <View>
      <Text xsBodyBold style={styles.heading} textProps={{role: 'heading'}}>
        {strings.DELIVERY_DATA()}
      </Text>
      {/* On a small screen the second field is out of sight, and wouldn't explain why the button is disabled. */}
      {isDispatchNotesRequired && noteField}
      <TextField
        labelIcon={fieldIcons.apartment}
        maxLength={apartmentDetailsMaxLength}
        onChange={text => onChange({apartmentDetails: text})}
        placeholder={strings.APARTMENT_DETAIL_PLACEHOLDER()}
        value={apartmentDetails}
      />
      {!isDispatchNotesRequired && noteField}
      {canSave && (
        <View style={styles.save}>
          <RoundCheckbox
            accessibilityLabel={strings.SAVE_ADDRESS_MESSAGE()}
            onPress={() => chooseKind(kind ? undefined : freeKind)}
            selected={Boolean(kind)}
          />
          <Text xsBody>{strings.SAVE_ADDRESS_MESSAGE()}</Text>
        </View>
      )}
      {kind && (
        <DropdownField
          items={kinds}
          onOptionPress={({option}) => chooseKind(option)}
          onPress={() => setShowKinds(!showKinds)}
          placeholder={strings.SELECT_KIND()}
          selected={kinds.find(({option}) => option === kind)}
          showList={showKinds}
        />
      )}
    </View>
  );
});

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  heading: {marginBottom: SPACING_XS},
  save: {flexDirection: 'row', alignItems: 'center', marginTop: SPACING_XS, marginBottom: SPACING_MD},
});
