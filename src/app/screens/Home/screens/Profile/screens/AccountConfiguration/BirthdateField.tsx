import {useFormikContext} from 'formik';

import {useBirthdatePicker} from '@/app/components/BirthdatePicker/useBirthdatePicker';
import {CustomFormField} from '@/app/components/CustomTextInput';
import {fieldIcons} from '@/app/components/FieldParts';
import {Touchable} from '@/app/components/Touchable';
import {CHANGE_FIELDS} from '@/utils/validation';

import {lock} from './lock';
import {strings} from './texts';

const {BIRTHDATE} = CHANGE_FIELDS;

const field = {
  editable: false,
  labelIcon: fieldIcons.birthdate,
  name: BIRTHDATE,
  rightIcon: lock,
} as const;

/** The birth date can be picked only once: it is locked as soon as it is saved. */
export const BirthdateField = () => {
  const {values, initialValues, errors, touched} = useFormikContext<{birthdate: string}>();
  const {openPicker, picker} = useBirthdatePicker(strings.BIRTHDATE());
  if (initialValues.birthdate) return <CustomFormField {...field} placeholder={strings.BIRTHDATE()} />;

  const label = [strings.BIRTHDATE(), values.birthdate, touched.birthdate && errors.birthdate];
  return (
    <>
      <Touchable accessibilityLabel={label.filter(Boolean).join(', ')} onPress={openPicker}>
        <CustomFormField {...field} itsButton placeholder={strings.BIRTHDATE()} underline={!values.birthdate} />
      </Touchable>
      {picker}
    </>
  );
};
