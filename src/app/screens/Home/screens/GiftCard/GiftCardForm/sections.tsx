import {strings} from '../texts';

import {AmountSelector} from './AmountSelector';
import {GiftCardTextField} from './GiftCardTextField';
import {FORM_KEYS, MESSAGE_LENGTH} from './values';

const {AMOUNT, NAME, EMAIL, FROM, MESSAGE} = FORM_KEYS;

/** What the form shows, from top to bottom. */
export const FORM_SECTIONS = [
  {title: strings.SELECT_AMOUNT, fields: [<AmountSelector key={AMOUNT} />]},
  {
    title: strings.CARD_DETAILS,
    fields: [
      <GiftCardTextField autoCapitalize="words" key={NAME} label={strings.NAME_LABEL} name={NAME} />,
      <GiftCardTextField
        autoCapitalize="none"
        avoidSpaces
        key={EMAIL}
        keyboardType="email-address"
        label={strings.EMAIL_LABEL}
        name={EMAIL}
      />,
      <GiftCardTextField autoCapitalize="words" key={FROM} label={strings.FROM_LABEL} name={FROM} />,
      <GiftCardTextField
        key={MESSAGE}
        label={strings.MESSAGE_LABEL}
        maxCharacters={MESSAGE_LENGTH}
        multiline
        name={MESSAGE}
      />,
    ],
  },
];
