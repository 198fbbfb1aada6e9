import {mixed, type ObjectShape, string} from 'yup';

import {inBuildCountry} from '@/config/country';
import {strings} from '@/config/texts/app';
import {
  billingNameValidation,
  emailValidation,
  ID_NUMBER_VALIDATION,
  nameValidation,
  phoneValidation,
  postcodeRegex,
  validateNIF,
  validateNIT,
  validateRUC,
  validateWith,
} from '@/utils/validation';

const {MIN, MAX} = ID_NUMBER_VALIDATION;

const isRequired = () => strings.REQUIRED_VALIDATION();
const isInvalidId = () => strings.INVALID_ID_NUMBER();

const required = string().required(isRequired);
const idType = mixed().nullable().test('chosen', isRequired, Boolean);
const idNumber = required
  .min(MIN, () => strings.INVALID_DESCRIPTION_MIN(MIN))
  .max(MAX, () => strings.INVALID_DESCRIPTION_MAX(MAX));

const contact = {name: nameValidation, phone: phoneValidation, tradeName: nameValidation, email: emailValidation};
const basic = {...contact, identificationType: idType, identificationNumber: idNumber, faxNumber: phoneValidation};
const withAddress = {...contact, textAddress: required, postcode: required};

const validationSchema = inBuildCountry<ObjectShape>({
  cr: {
    ...contact,
    name: billingNameValidation,
    tradeName: billingNameValidation,
    identificationType: idType,
    identificationNumber: idNumber,
  },
  pt: {
    ...basic,
    identificationNumber: required.test('nif', isInvalidId, validateNIF),
    textAddress: required,
    city: nameValidation,
    postcode: required.matches(postcodeRegex, () => strings.INVALID_POSTCODE()),
  },
  gt: {...withAddress, identificationNumber: idNumber.test('nit', isInvalidId, validateNIT)},
  pa: {...withAddress, identificationNumber: idNumber.test('ruc', isInvalidId, validateRUC)},
  cl: basic,
  es: basic,
});

export const validateCompany = validateWith(validationSchema);
