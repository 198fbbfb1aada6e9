/** The keys under which forms keep their values. Each form's table names the fields that it shows. */
export const FIELDS = {
  NAME: 'name',
  EMAIL: 'email',
  PHONE: 'phone',
  PASSWORD: 'password',
  BIRTHDATE: 'birthdate',
  NEWSLETTER_SUBSCRIPTION: 'newsletterSubscription',
  ACCEPT_POLL: 'acceptPoll',
  PRIVACY_POLICIES: 'privacyPolicies',
  COUPON: 'coupon',
  FREE_GARLIC_SAUCES: 'freeGarlicSauces',
  ID_NUMBER: 'idNumber',
} as const;

const {
  NAME,
  EMAIL,
  PHONE,
  PASSWORD,
  BIRTHDATE,
  NEWSLETTER_SUBSCRIPTION,
  ACCEPT_POLL,
  PRIVACY_POLICIES,
  COUPON,
  ID_NUMBER,
} = FIELDS;

export const LOGIN_FIELDS = {EMAIL, PASSWORD} as const;
export const GUEST_INFORMATION = {NAME, EMAIL, PHONE, NEWSLETTER_SUBSCRIPTION, ACCEPT_POLL, PRIVACY_POLICIES} as const;
export const GUEST_PASSWORD_INPUT = {PASSWORD} as const;
export const SIGN_UP_FIELDS = {
  NAME,
  EMAIL,
  PHONE,
  BIRTHDATE,
  PASSWORD,
  NEWSLETTER_SUBSCRIPTION,
  PRIVACY_POLICIES,
} as const;
export const CHANGE_FIELDS = {
  NAME,
  EMAIL,
  PHONE,
  BIRTHDATE,
  NEWSLETTER_SUBSCRIPTION,
  ACCEPT_POLL,
  PASSWORD,
  ID_NUMBER,
} as const;
export const CHANGE_PASSWORD = {OLDPASSWORD: 'oldPassword', NEWPASSWORD: 'newPassword'} as const;
export const UPDATE_PHONE_FIELDS = {PHONE, PASSWORD} as const;
export const RECOVER_PASSWORD_FIELDS = {EMAIL, PASSWORD} as const;
export const DELIVERY_DETAILS_FIELD = {APARTMENT_DETAIL: 'apartmentDetails', DISPATCH_NOTE: 'dispatchNote'} as const;
export const ADDRESS_KIND = {BUILDING_KIND: 'kind'} as const;
export const COUPON_FIELDS = {COUPON} as const;
export const ADD_ADDRESS_FIELD = {ADDRESS: 'address', APARTMENT: 'apartment', TYPE: 'type'} as const;
export const ELECTRONIC_BILL_FIELDS = {
  NAME,
  IDENTIFICATION_TYPE: 'identificationType',
  IDENTIFICATION_NUMBER: 'identificationNumber',
  PHONE,
  FAX_NUMBER: 'faxNumber',
  TRADE_NAME: 'tradeName',
  EMAIL,
  ACTIVE: 'active',
  TEXT_ADDRESS: 'textAddress',
  CITY: 'city',
  POSTCODE: 'postcode',
} as const;
export const CREDIT_CARD_FORM_FIELDS = {
  CARD_NUMBER: 'creditCardNumber',
  EXPIRATION_DATE: 'creditCardExpiryDate',
  CODE: 'creditCardCode',
} as const;
export const IDENTIFICATION_CARD_FIELDS = {NUMBER: 'identificationNumber', TYPE: 'identificationType'} as const;

/** The fields that have a rule of their own. */
export const INPUT_FOR_VALIDATION = {NAME, EMAIL, PHONE, PASSWORD, COUPON, PRIVACY_POLICIES, ID_NUMBER} as const;

export const inputFieldsSignUp = [NAME, EMAIL, PHONE, PASSWORD, PRIVACY_POLICIES] as const;
export const inputFieldsGuestInformation = [NAME, EMAIL, PHONE, NEWSLETTER_SUBSCRIPTION] as const;
export const inputFieldsCompleteInformation = [...inputFieldsGuestInformation, PRIVACY_POLICIES] as const;
export const inputFieldsReedemCoupon = [COUPON] as const;

/** The checkout's electronic-bill input. */
export const ELECTRONIC_BILL_INPUT = 'electronicBillInput';
