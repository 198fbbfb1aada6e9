import {Formik} from 'formik';
import {useState} from 'react';
import type {TextInput} from 'react-native';

import {BirthdatePicker, getCurrentDatePicker} from '@/app/components/BirthdatePicker';
import {fieldIcons} from '@/app/components/FieldParts';
import {IconButton} from '@/app/components/IconButton';
import {SwitchFormField, SwitchField} from '@/app/components/SwitchField';
import {Text} from '@/app/components/Text';
import {FormField} from '@/app/components/TextField';
import {Touchable} from '@/app/components/Touchable';
import {dateFormat} from '@/utils/dates';
import {
  COUNTRY_CODE,
  fieldsValidation,
  handlePhoneFormatChange,
  inputFieldsSignUp,
  PHONE_LENGTH,
  SIGN_UP_FIELDS,
  validateWith,
} from '@/utils/validation';

import {Example} from '../Example';

const initialValues = {
  name: '',
  email: '',
  phone: COUNTRY_CODE,
  birthdate: '',
  password: '',
  newsletterSubscription: true,
  privacyPolicies: false,
};

const SignUp = () => {
  const [isPickingDate, setPickingDate] = useState(false);
  const [sent, setSent] = useState('');
  const [email, setEmail] = useState<TextInput | null>(null);

  return (
    <Formik
      initialValues={initialValues}
      onSubmit={values => setSent(JSON.stringify(values))}
      validate={validateWith(fieldsValidation(inputFieldsSignUp))}
    >
      {({values, setFieldValue, submitForm}) => (
        <>
          <FormField
            applyTrim
            autoCapitalize="words"
            autoComplete="name"
            labelIcon={fieldIcons.name}
            name={SIGN_UP_FIELDS.NAME}
            onTextSubmitEditing={() => email?.focus()}
            placeholder="Nombre"
            returnKeyType="next"
          />
          <FormField
            applyTrim
            autoCapitalize="none"
            autoComplete="email"
            keyboardType="email-address"
            labelIcon={fieldIcons.email}
            name={SIGN_UP_FIELDS.EMAIL}
            placeholder="Email"
            textRef={setEmail}
          />
          <FormField
            autoComplete="tel"
            keyboardType="phone-pad"
            labelIcon={fieldIcons.phone}
            maxLength={PHONE_LENGTH}
            name={SIGN_UP_FIELDS.PHONE}
            onBlur={() => handlePhoneFormatChange(values.phone, setFieldValue)}
            placeholder="Teléfono"
            useValueAsPlaceholder
          />
          <Touchable onPress={() => setPickingDate(true)}>
            <FormField
              editable={false}
              itsButton
              labelIcon={fieldIcons.birthdate}
              name={SIGN_UP_FIELDS.BIRTHDATE}
              placeholder="Fecha de nacimiento (opcional)"
            />
          </Touchable>
          <BirthdatePicker
            date={getCurrentDatePicker(values.birthdate)}
            onChange={(_event, date) => {
              setPickingDate(false);
              if (date) void setFieldValue(SIGN_UP_FIELDS.BIRTHDATE, dateFormat(date));
            }}
            show={isPickingDate}
          />
          <FormField
            avoidSpaces
            labelIcon={fieldIcons.password}
            name={SIGN_UP_FIELDS.PASSWORD}
            onTextSubmitEditing={submitForm}
            placeholder="Contraseña"
            secureTextEntry
            showEye
          />
          <SwitchFormField name={SIGN_UP_FIELDS.NEWSLETTER_SUBSCRIPTION}>
            <Text xxsBody>Acepto recibir comunicaciones comerciales y ofertas personalizadas.</Text>
          </SwitchFormField>
          <SwitchFormField name={SIGN_UP_FIELDS.PRIVACY_POLICIES}>
            <Text xxsBody>He leído y acepto las Políticas de Privacidad</Text>
          </SwitchFormField>
          <IconButton large onPress={submitForm} primary title="Crear cuenta" />
          <Text xxsBody>{sent}</Text>
        </>
      )}
    </Formik>
  );
};

const Forms = () => (
  <>
    <Example name="A form">
      <SignUp />
    </Example>
    <Example name="SwitchField">
      <SwitchField disabled onChange={() => {}} value>
        <Text xxsBody>Elegir como principal</Text>
      </SwitchField>
    </Example>
  </>
);

export default Forms;
