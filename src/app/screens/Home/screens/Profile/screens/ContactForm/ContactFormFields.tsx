import {useFormikContext} from 'formik';
import {useRef} from 'react';
import type {TextInput} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {OptionsDropdown} from '@/app/components/OptionsDropdown';
import {SelectorField} from '@/app/components/SelectorField';
import {FormField} from '@/app/components/TextField';
import {strings} from '@/app/screens/Home/screens/Profile/texts';
import {handlePhoneFormatChange, PHONE_LENGTH} from '@/utils/validation';

import {AttachmentList, type AttachmentListProps} from './AttachmentList';
import {CONTACT_FORM_FIELDS, validate, type Values} from './form';
import {CONTACT_REASONS} from './reasons';

export interface FieldsProps extends Omit<AttachmentListProps, 'disabled'> {
  isSending: boolean;
  storeName?: string;
  onChooseStore: () => void;
}

const {NAME, EMAIL, PHONE, MOTIVE, RECEIPT, DESCRIPTION} = CONTACT_FORM_FIELDS;

const useInputs = () => ({
  [EMAIL]: useRef<TextInput>(null),
  [PHONE]: useRef<TextInput>(null),
  [DESCRIPTION]: useRef<TextInput>(null),
});

export const ContactFormFields = ({isSending, storeName, onChooseStore, ...photos}: FieldsProps) => {
  const {values, setFieldValue, submitForm} = useFormikContext<Values>();
  const inputs = useInputs();
  const focus = (field: keyof typeof inputs) => inputs[field].current?.focus();

  const submit = () => {
    // The invalid field may be out of view.
    const errors = validate(values);
    const wrong = ([EMAIL, PHONE, DESCRIPTION] as const).find(field => errors[field]);
    if (wrong) focus(wrong);
    void submitForm();
  };

  return (
    <>
      <FormField
        applyTrim
        autoCapitalize="words"
        autoComplete="name"
        name={NAME}
        onTextSubmitEditing={() => focus(EMAIL)}
        placeholder={strings.NAME()}
        returnKeyType="next"
      />
      <FormField
        autoCapitalize="none"
        autoComplete="email"
        keyboardType="email-address"
        name={EMAIL}
        onTextSubmitEditing={() => focus(PHONE)}
        placeholder={strings.EMAIL()}
        returnKeyType="next"
        textRef={inputs[EMAIL]}
      />
      <FormField
        autoComplete="tel"
        keyboardType="phone-pad"
        maxLength={PHONE_LENGTH}
        name={PHONE}
        onBlur={() => handlePhoneFormatChange(values.phone, setFieldValue)}
        placeholder={strings.PHONE()}
        textRef={inputs[PHONE]}
        useValueAsPlaceholder
      />
      <OptionsDropdown
        disabled={isSending}
        items={CONTACT_REASONS}
        onOptionPress={({id}) => setFieldValue(MOTIVE, id)}
        placeholder={strings.MOTIVE()}
        selectedId={values.contactMotive ?? undefined}
      />
      <FormField
        keyboardType="numeric"
        name={RECEIPT}
        onTextSubmitEditing={() => focus(DESCRIPTION)}
        placeholder={strings.RECEIPT()}
        returnKeyType="next"
      />
      <SelectorField disabled={isSending} onPress={onChooseStore} placeholder={strings.STORE()} value={storeName} />
      <FormField
        applyTrim
        multiline
        name={DESCRIPTION}
        placeholder={strings.DESCRIPTION()}
        textRef={inputs[DESCRIPTION]}
      />
      <AttachmentList {...photos} disabled={isSending} />
      <IconButton large loading={isSending} onPress={submit} primary title={strings.SEND()} />
    </>
  );
};
