import {useFormikContext} from 'formik';
import {StyleSheet} from 'react-native';

import {useBirthdatePicker} from '@/app/components/BirthdatePicker/useBirthdatePicker';
import {fieldIcons} from '@/app/components/FieldParts';
import {Text} from '@/app/components/Text';
import {FormField} from '@/app/components/TextField';
import {Touchable} from '@/app/components/Touchable';
import {IS_SMALL_DEVICE} from '@/config/device';
import type {SignUpValues} from '@/store/auth/types';
import {SIGN_UP_FIELDS} from '@/utils/validation';

import {strings} from './texts';

export const BirthdateField = () => {
  const {birthdate = ''} = useFormikContext<SignUpValues>().values;
  const {openPicker, picker} = useBirthdatePicker(strings.BIRTHDATE());
  const label = strings.BIRTHDATE() + ' ' + strings.OPTIONAL();

  return (
    <>
      <Touchable accessibilityLabel={`${label} ${birthdate}`.trim()} onPress={openPicker}>
        <FormField
          editable={false}
          itsButton
          labelIcon={fieldIcons.birthdate}
          name={SIGN_UP_FIELDS.BIRTHDATE}
          placeholder={label}
        />
      </Touchable>
      <Text grey300 style={styles.info} xxsBody>
        {strings.BIRTHDATE_INFO()}
      </Text>
      {picker}
    </>
  );
};

const styles = StyleSheet.create({
  // Takes the room that the field keeps for an error.
  info: {marginTop: IS_SMALL_DEVICE ? -12 : -26, marginBottom: 12},
});
