import {useFormikContext} from 'formik';
import type {ComponentProps} from 'react';

import {fieldIcons} from '@/app/components/FieldParts';
import {FormField} from '@/app/components/TextField';
import {cleanPhone, handlePhoneFormatChange} from '@/utils/validation';

type Props = ComponentProps<typeof FormField>;

export const NameField = (props: Props) => (
  <FormField applyTrim autoCapitalize="words" autoComplete="name" labelIcon={fieldIcons.name} {...props} />
);

/** Takes no spaces: keyboards add one after a suggestion, and trimming on blur is too late for a button that is pressed first. */
export const EmailField = (props: Props) => (
  <FormField
    autoCapitalize="none"
    autoComplete="email"
    avoidSpaces
    keyboardType="email-address"
    labelIcon={fieldIcons.email}
    {...props}
  />
);

/** Adds the calling code when the customer leaves the field. In the form, the value has to be called `phone`. */
export const PhoneField = (props: Props) => {
  const {values, setFieldValue} = useFormikContext<{phone: string}>();
  return (
    <FormField
      autoComplete="tel"
      format={cleanPhone}
      keyboardType="phone-pad"
      labelIcon={fieldIcons.phone}
      onBlur={() => handlePhoneFormatChange(values.phone, setFieldValue)}
      useValueAsPlaceholder
      {...props}
    />
  );
};

/** `passwordKind` tells password managers whether to fill in the password or to suggest one. */
export const PasswordField = (props: Props) => (
  <FormField autoCapitalize="none" labelIcon={fieldIcons.password} secureTextEntry showEye {...props} />
);
