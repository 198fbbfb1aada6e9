import {useFormikContext} from 'formik';
import type {ComponentProps} from 'react';

import {FormField} from '@/app/components/TextField';

import type {GiftCardValues} from '../cartLine';
import {strings} from '../texts';

import type {FORM_KEYS, FormKey} from './values';

interface Props extends Pick<
  ComponentProps<typeof FormField>,
  'autoCapitalize' | 'avoidSpaces' | 'keyboardType' | 'multiline'
> {
  name: Exclude<FormKey, typeof FORM_KEYS.AMOUNT>;
  label: () => string;
  /** Shows how many are left. The field takes more, and then says so. */
  maxCharacters?: number;
}

export const GiftCardTextField = ({name, label, maxCharacters, ...options}: Props) => {
  const {errors, values} = useFormikContext<GiftCardValues>();
  const hint =
    maxCharacters && !errors[name] ? strings.LEFT_CHARACTERS(maxCharacters - values[name].length) : undefined;

  return <FormField {...options} autoComplete="off" hint={hint} name={name} placeholder={label()} />;
};
