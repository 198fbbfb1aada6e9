import {type ComponentProps, useState} from 'react';

import {CustomTextInput} from '@/app/components/CustomTextInput';
import {fieldIcons} from '@/app/components/FieldParts';
import {Icon} from '@/app/components/Icon';
import {TextField} from '@/app/components/TextField';
import {colors} from '@/app/styles';

import {Example} from '../Example';

const caret = <Icon color={colors.grey300} name="caret-down" size={16} />;

const Field = ({value: start = '', ...props}: ComponentProps<typeof TextField> & {value?: string}) => {
  const [value, setValue] = useState(start);
  return <TextField {...props} onChange={setValue} onDelete={() => setValue('')} value={value} />;
};

const OldField = ({value: start = '', ...props}: ComponentProps<typeof CustomTextInput>) => {
  const [value, setValue] = useState(start);
  return <CustomTextInput {...props} onChange={setValue} onDelete={() => setValue('')} value={value} />;
};

const lock = <Icon color={colors.grey300} name="lock-closed-outline" size={16} />;

const LONG_ERROR = 'Debe contener mayúsculas, minúsculas, números y caracteres especiales';

const Fields = () => (
  <>
    <Example name="TextField">
      <Field labelIcon={fieldIcons.name} placeholder="Nombre" />
      <Field placeholder="Email" showDelete value="ana@example.com" />
      <Field labelIcon={fieldIcons.phone} placeholder="Teléfono" useValueAsPlaceholder value="+56" />
      <Field placeholder="Contraseña" secureTextEntry showEye value="secreto" />
    </Example>
    <Example name="TextField, what it says">
      <Field error="Campo requerido" invalid placeholder="Nombre" />
      <Field error={LONG_ERROR} invalid placeholder="Contraseña" secureTextEntry showEye value="abc" />
      <Field placeholder="Cupón" showSuccessMessage successMessage="Cupón aplicado" value="PIZZA" />
      <Field avalaibleCharacters maxLength={45} multiline placeholder="Nota para el repartidor" />
    </Example>
    <Example name="TextField as a button">
      <TextField editable={false} itsButton placeholder="Tipo de identificación" rightIcon={caret} />
      <TextField
        editable={false}
        itsButton
        placeholder="Tipo de identificación"
        rightIcon={caret}
        value={{title: 'NIT'}}
      />
    </Example>
    <Example name="CustomTextInput">
      <OldField labelIcon={fieldIcons.name} placeholder="Código de referido" title="¿Tienes un código?" underline />
      <OldField avalaibleCharacters maxLength={50} placeholder="Cupón" showDelete underline value="PIZZA" />
      <OldField error={LONG_ERROR} invalid placeholder="Contraseña" secureTextEntry showEye underline value="abc" />
      <OldField loading placeholder="Buscar" showDelete value="Sin línea" />
      <OldField editable={false} labelIcon={fieldIcons.name} placeholder="Nombre" rightIcon={lock} value="Ana Rojas" />
    </Example>
    <Example name="CustomTextInput as a button">
      <OldField itsButton labelIcon={fieldIcons.birthdate} placeholder="Fecha de nacimiento" underline />
      <OldField itsButton labelIcon={fieldIcons.birthdate} placeholder="Fecha de nacimiento" value="31/01/1990" />
    </Example>
  </>
);

export default Fields;
