import {inBuildCountry, isGuatemala, isPanama} from '@/config/country';
import type {CompanyValues} from '@/store/auth/types';
import {COUNTRY_CODE, type ELECTRONIC_BILL_FIELDS, POSTCODE_LENGTH, withCountryCode} from '@/utils/validation';

import {strings} from './texts';

export type FieldName = (typeof ELECTRONIC_BILL_FIELDS)[keyof typeof ELECTRONIC_BILL_FIELDS];

/** A company stores its identification type as the text that the customer chose. */
const ID_TYPES = {
  PHYSICAL_ID: strings.PHYSICAL_ID(),
  LEGAL_ID: strings.LEGAL_ID(),
  DIMEX: strings.DIMEX(),
  NITE: strings.NITE(),
  NIF: strings.NIF(),
  NIT: strings.NIT(),
  RUC: strings.RUC(),
};
const {PHYSICAL_ID, LEGAL_ID, DIMEX, NITE, NIF, NIT, RUC} = ID_TYPES;

export const ID_TYPES_LIST = inBuildCountry<string[]>({
  cr: [PHYSICAL_ID, LEGAL_ID, DIMEX, NITE],
  pt: [NIF],
  gt: [NIT],
  pa: [RUC],
  cl: [],
  es: [],
}).map(title => ({title}));

const ALL_FIELDS: FieldName[] = [
  'name',
  'identificationType',
  'identificationNumber',
  'phone',
  'faxNumber',
  'tradeName',
  'email',
  'textAddress',
  'city',
  'postcode',
  'active',
];

/** The fields that the form shows, in their order. Chile and Spain have no electronic bill. */
export const FIELDS_BY_COUNTRY = inBuildCountry<FieldName[]>({
  cr: ['name', 'identificationType', 'identificationNumber', 'phone', 'tradeName', 'email', 'active'],
  pt: ALL_FIELDS,
  gt: ALL_FIELDS,
  pa: ALL_FIELDS,
  cl: [],
  es: [],
});

export const initialValues: CompanyValues = {
  name: '',
  identificationType: isGuatemala || isPanama ? ID_TYPES_LIST[0] : '',
  identificationNumber: '',
  phone: COUNTRY_CODE,
  faxNumber: COUNTRY_CODE,
  tradeName: '',
  email: '',
  active: false,
  ...(FIELDS_BY_COUNTRY.includes('textAddress') && {textAddress: '', city: '', postcode: ''}),
};

/** A RUC can hold a letter, and a NIT can end in "K". */
export const getIdFieldKeyboardType = (type?: string) => (type === RUC || type === NIT ? 'default' : 'phone-pad');

export const fieldFormatter = {
  identificationNumber: (typed: string) => typed.replace(/\s/g, '').toUpperCase(),
  postcode: (typed: string) =>
    typed
      .replace(/\D/g, '')
      .slice(0, POSTCODE_LENGTH)
      .replace(/^(\d{4})(\d{3,})$/, '$1-$2'),
  phone: withCountryCode,
  faxNumber: withCountryCode,
};

const FORMATTED = Object.keys(fieldFormatter) as (keyof typeof fieldFormatter)[];

/** Formats what was typed over `saved`. On a phone, pressing a button doesn't blur the field, which would do it. */
export const formatChanges = (values: CompanyValues, saved: CompanyValues): CompanyValues => {
  const formatted = {...values};
  for (const name of FORMATTED) {
    const typed = values[name];
    if (typed && typed !== saved[name]) formatted[name] = fieldFormatter[name](typed);
  }
  return formatted;
};
