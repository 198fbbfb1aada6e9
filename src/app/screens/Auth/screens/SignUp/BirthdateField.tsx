import {useFormikContext} from 'formik';
import {useState} from 'react';
import {StyleSheet} from 'react-native';

import {
  BirthdatePicker,
  DATE_PICKER_EVENT_TYPE,
  type DatePickerEventType,
  getCurrentDatePicker,
} from '@/app/components/BirthdatePicker';
import {fieldIcons} from '@/app/components/FieldParts';
import {Text} from '@/app/components/Text';
import {FormField} from '@/app/components/TextField';
import {Touchable} from '@/app/components/Touchable';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {IS_SMALL_DEVICE, isIos} from '@/config/device';
import type {SignUpValues} from '@/store/auth/types';
import {dateFormat} from '@/utils/dates';
import {SIGN_UP_FIELDS} from '@/utils/validation';

import {strings} from './texts';

export const BirthdateField = () => {
  const navigation = useScreenNavigation();
  const {values, setFieldValue} = useFormikContext<SignUpValues>();
  const [showDatePicker, setShowDatePicker] = useState(false);

  const label = strings.BIRTHDATE() + ' ' + strings.OPTIONAL();

  const handleChange = (event: DatePickerEventType, chosen?: Date) => {
    setShowDatePicker(false);
    if (event !== DATE_PICKER_EVENT_TYPE.SET) return;
    if (isIos) navigation.pop();
    setFieldValue(SIGN_UP_FIELDS.BIRTHDATE, dateFormat(chosen));
  };
  const picker = <BirthdatePicker date={getCurrentDatePicker(values.birthdate)} onChange={handleChange} show />;

  const handlePress = () => {
    if (!isIos) setShowDatePicker(true);
    // The wheels open on their own card.
    else
      navigation.navigate('Modal', {content: picker, wrapperModalProps: {title: strings.BIRTHDATE(), ...compactCard}});
  };

  return (
    <>
      <Touchable accessibilityLabel={`${label} ${values.birthdate ?? ''}`.trim()} onPress={handlePress}>
        <FormField
          editable={false}
          itsButton
          labelIcon={fieldIcons.birthdate}
          name={SIGN_UP_FIELDS.BIRTHDATE}
          placeholder={label}
          underline
        />
      </Touchable>
      <Text grey300 style={styles.info} xxsBody>
        {strings.BIRTHDATE_INFO()}
      </Text>
      {showDatePicker && picker}
    </>
  );
};

const compactCard = {shouldShowClose: true, styleContainer: {flex: 0}, styleContent: {flex: 0}};

const styles = StyleSheet.create({
  // Takes the room that the field keeps for an error.
  info: {marginTop: IS_SMALL_DEVICE ? -12 : -26, marginBottom: 12},
});
