import {useFormikContext} from 'formik';

import {FieldMessage} from '@/app/components/FieldParts';

import type {GiftCardValues} from '../cartLine';

import type {FormKey} from './values';

export const FieldError = ({name}: {name: FormKey}) => {
  const {errors, touched} = useFormikContext<GiftCardValues>();
  return <FieldMessage>{touched[name] ? errors[name] : undefined}</FieldMessage>;
};
