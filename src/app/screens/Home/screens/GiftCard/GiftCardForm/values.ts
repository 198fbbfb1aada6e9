import {number, string} from 'yup';

import {validateWith} from '@/utils/validation';

import type {GiftCardValues} from '../cartLine';
import {strings} from '../texts';

export const FORM_KEYS = {AMOUNT: 'amount', NAME: 'name', EMAIL: 'email', FROM: 'from', MESSAGE: 'message'} as const;

export type FormKey = (typeof FORM_KEYS)[keyof typeof FORM_KEYS];

const {AMOUNT, NAME, EMAIL, FROM, MESSAGE} = FORM_KEYS;

export const MESSAGE_LENGTH = 500;

export const DEFAULT_VALUES: GiftCardValues = {amount: undefined, name: '', email: '', from: '', message: ''};

// Messages are functions because the texts are loaded after the rules are built.
const required = () => strings.REQUIRED_ERROR();
const emailError = () => strings.EMAIL_ERROR();

const FORM_SCHEMA = {
  [AMOUNT]: number().required(required),
  [NAME]: string().trim().required(required),
  [EMAIL]: string()
    .email(emailError)
    .required(required)
    // The first rule accepts "ines@gmail", where the card would reach nobody.
    .matches(/\.[^.@]{2,}$/, emailError),
  [FROM]: string().trim().required(required),
  [MESSAGE]: string().max(MESSAGE_LENGTH, () => strings.MESSAGE_LENGTH_ERROR(MESSAGE_LENGTH)),
};

export const validate = validateWith(FORM_SCHEMA);
