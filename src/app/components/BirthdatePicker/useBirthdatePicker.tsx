import {useFormikContext} from 'formik';
import {useState} from 'react';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {isIos} from '@/config/device';
import {dateFormat} from '@/utils/dates';
import {FIELDS} from '@/utils/validation';

import {BirthdatePicker, DATE_PICKER_EVENT_TYPE, type DatePickerEventType, getCurrentDatePicker} from '.';

/** Picks the birth date of the surrounding form. The picker is to be rendered beside the field. */
export const useBirthdatePicker = (title: string) => {
  const navigation = useScreenNavigation();
  const {values, setFieldValue} = useFormikContext<{birthdate?: string}>();
  const [isOpen, setOpen] = useState(false);

  const handleChange = (event: DatePickerEventType, chosen?: Date) => {
    setOpen(false);
    if (event !== DATE_PICKER_EVENT_TYPE.SET) return;
    if (isIos) navigation.pop();
    void setFieldValue(FIELDS.BIRTHDATE, dateFormat(chosen));
  };
  const picker = <BirthdatePicker date={getCurrentDatePicker(values.birthdate)} onChange={handleChange} show />;

  const openPicker = () => {
    if (!isIos) setOpen(true);
    // The wheels open on their own card.
    else navigation.navigate('Modal', {content: picker, wrapperModalProps: {title, ...compactCard}});
  };

  return {openPicker, picker: isOpen && picker};
};

const compactCard = {shouldShowClose: true, styleContainer: {flex: 0}, styleContent: {flex: 0}};
