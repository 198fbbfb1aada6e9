import {useFormikContext} from 'formik';
import {type ComponentProps, createRef, useState} from 'react';
import {StyleSheet, type TextInput} from 'react-native';

import {fieldIcons} from '@/app/components/FieldParts';
import {SwitchFormField} from '@/app/components/SwitchField';
import {Text} from '@/app/components/Text';
import {FormField} from '@/app/components/TextField';
import {spacingTokens} from '@/app/styles';
import {getIdentificationType} from '@/store/auth/normalisers';
import type {CompanyValues} from '@/store/auth/types';
import {cleanPhone, ID_NUMBER_VALIDATION, NAME_MAX_LENGTH, POSTCODE_LENGTH} from '@/utils/validation';

import {IdentificationTypeSelector} from './IdentificationTypeSelector';
import {fieldFormatter, type FieldName, FIELDS_BY_COUNTRY, getIdFieldKeyboardType, ID_TYPES_LIST} from './fields';
import {strings} from './texts';

type InputName = Exclude<FieldName, 'identificationType' | 'active'>;

const INPUTS = FIELDS_BY_COUNTRY.filter(name => name !== 'identificationType' && name !== 'active');

const phoneProps = {
  keyboardType: 'phone-pad',
  labelIcon: fieldIcons.phone,
  format: cleanPhone,
  useValueAsPlaceholder: true,
} as const;

/** The fields of the build's country, bound to the surrounding form. */
export const CompanyFields = () => {
  const {values, initialValues, setFieldValue} = useFormikContext<CompanyValues>();
  const [refs] = useState(() => INPUTS.map(() => createRef<TextInput>()));

  const format = (name: keyof typeof fieldFormatter) => setFieldValue(name, fieldFormatter[name](values[name] ?? ''));

  const inputProps: Record<InputName, Partial<ComponentProps<typeof FormField>>> = {
    name: {placeholder: strings.NAME()},
    identificationNumber: {
      placeholder: strings.IDENTIFICATION_NUMBER(),
      keyboardType: getIdFieldKeyboardType(getIdentificationType(values.identificationType)),
      maxLength: ID_NUMBER_VALIDATION.MAX,
      onBlur: () => format('identificationNumber'),
    },
    // Both start with the calling code, which takes the place of a label, so their names stand above.
    phone: {...phoneProps, title: strings.PHONE(), onBlur: () => format('phone')},
    faxNumber: {...phoneProps, title: strings.FAX_NUMBER(), onBlur: () => format('faxNumber')},
    tradeName: {placeholder: strings.TRADE_NAME()},
    email: {placeholder: strings.EMAIL(), avoidSpaces: true},
    textAddress: {placeholder: strings.TEXT_ADDRESS()},
    city: {placeholder: strings.CITY()},
    postcode: {
      placeholder: strings.POSTCODE(),
      keyboardType: 'phone-pad',
      maxLength: POSTCODE_LENGTH,
      onBlur: () => format('postcode'),
    },
  };

  return FIELDS_BY_COUNTRY.map(name => {
    if (name === 'identificationType') {
      return (
        <IdentificationTypeSelector
          items={ID_TYPES_LIST}
          key={name}
          name={name}
          placeholder={strings.IDENTIFICATION_TYPE()}
        />
      );
    }
    if (name === 'active') {
      // The main company changes only by choosing another.
      return (
        <SwitchFormField containerStyle={styles.switch} disabled={initialValues.active} key={name} name={name}>
          <Text xsBody>{strings.ACTIVE()}</Text>
        </SwitchFormField>
      );
    }

    const index = INPUTS.indexOf(name);
    const next = refs[index + 1];
    return (
      <FormField
        autoCapitalize="none"
        key={name}
        maxLength={NAME_MAX_LENGTH}
        onTextSubmitEditing={next && (() => next.current?.focus())}
        returnKeyType={next ? 'next' : 'done'}
        textRef={refs[index]}
        {...inputProps[name]}
        name={name}
      />
    );
  });
};

const styles = StyleSheet.create({switch: {marginTop: spacingTokens.SPACING_XS}});
