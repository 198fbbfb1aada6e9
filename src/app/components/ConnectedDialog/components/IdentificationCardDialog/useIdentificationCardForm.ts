import {useState} from 'react';

import {strings as app} from '@/config/texts/app';

import {formatIdNumber, getIdNumberError, getRules, type IdentificationType} from './identification';

interface Values {
  type?: IdentificationType;
  number: string;
  /** Shown in the field until the customer types; not yet part of the number. */
  prefix?: string;
}

export const useIdentificationCardForm = (onComplete: (number: string) => void) => {
  const [{type, number, prefix}, setValues] = useState<Values>({number: ''});
  const [wasSubmitted, setSubmitted] = useState(false);

  const error = type && getIdNumberError(number, type);
  const shownNumber = prefix ?? number;
  const numberError = wasSubmitted ? error : undefined;

  return {
    type,
    shownNumber,
    numberError,
    typeError: !type && number ? app.REQUIRED_VALIDATION() : undefined,
    canSubmit: Boolean(type && shownNumber && !numberError),
    selectType: (next: IdentificationType) =>
      setValues({type: next, number: '', prefix: next === type ? undefined : getRules(next).format?.prefix}),
    changeNumber: (text: string) => setValues({type, number: formatIdNumber(text, type)}),
    submit: () => {
      setSubmitted(true);
      if (type && !error) onComplete(number);
    },
  };
};
