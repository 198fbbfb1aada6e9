import {useFormikContext} from 'formik';

import {IconButton} from '@/app/components/IconButton';
import {OptionsDropdown} from '@/app/components/OptionsDropdown';
import {SelectorField} from '@/app/components/SelectorField';
import {FormField} from '@/app/components/TextField';
import {EmailField, NameField, PhoneField} from '@/app/components/personalFields';
import {strings} from '@/app/screens/Home/screens/Profile/texts';
import {useFormInputs} from '@/app/useFormInputs';

import {AttachmentList, type AttachmentListProps} from './AttachmentList';
import {CONTACT_FORM_FIELDS, validate, type Values} from './form';
import {CONTACT_REASONS} from './reasons';

export interface FieldsProps extends Omit<AttachmentListProps, 'disabled'> {
  isSending: boolean;
  storeName?: string;
  onChooseStore: () => void;
}

const {NAME, EMAIL, PHONE, MOTIVE, RECEIPT, DESCRIPTION} = CONTACT_FORM_FIELDS;

const INPUTS = [EMAIL, PHONE, DESCRIPTION] as const;

export const ContactFormFields = ({isSending, storeName, onChooseStore, ...photos}: FieldsProps) => {
  const form = useFormikContext<Values>();
  const {values, setFieldValue} = form;
  const {inputs, focus, submit} = useFormInputs(form, INPUTS, validate);

  return (
    <>
      <NameField
        labelIcon={undefined}
        name={NAME}
        onTextSubmitEditing={() => focus(EMAIL)}
        placeholder={strings.NAME()}
        returnKeyType="next"
      />
      <EmailField
        labelIcon={undefined}
        name={EMAIL}
        onTextSubmitEditing={() => focus(PHONE)}
        placeholder={strings.EMAIL()}
        returnKeyType="next"
        textRef={inputs[EMAIL]}
      />
      <PhoneField labelIcon={undefined} name={PHONE} placeholder={strings.PHONE()} textRef={inputs[PHONE]} />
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
