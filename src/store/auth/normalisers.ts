import type {Address} from '@/utils/addresses';
import {dateForRequest} from '@/utils/dates';
import {camelKeys, snakeKeys} from '@/utils/keys';

import type {
  CompanyValues,
  AddressValues,
  Credentials,
  GuestInformation,
  ProfileValues,
  RawAddress,
  SavedAddress,
  SignUpValues,
} from './types';

/** Parses a string's leading number; a missing value becomes NaN. */
const toDegrees = (value: unknown) => Number.parseFloat(String(value));

export const normalizeUserAddress = (address?: RawAddress | null): SavedAddress => {
  const {latitude, longitude, fullAddress, ...rest} = camelKeys(address ?? ({} as RawAddress));
  return {
    latitude: toDegrees(latitude),
    longitude: toDegrees(longitude),
    formattedAddress: fullAddress ?? undefined,
    ...rest,
  } as SavedAddress;
};

export const normalizeUserAddresses = (addresses?: RawAddress[] | null): SavedAddress[] =>
  (addresses ?? []).map(normalizeUserAddress);

/** The identity service treats e-mails as case-sensitive. */
export const denormalizeLogin = ({email, password}: Credentials) => ({
  Username: email?.toLowerCase(),
  Password: password,
});

/** For the sign-in that follows a confirmed sign-up. */
export const denormalizeValidation = denormalizeLogin;

export const denormalizeCreateUser = ({
  email,
  name,
  password,
  phone,
  birthdate,
  newsletterSubscription,
}: SignUpValues) => ({
  email: email.toLowerCase(),
  name,
  password,
  phone,
  birthdate,
  accepted: newsletterSubscription,
});

/** What a guest typed, without what belongs to the order or its payment alone. */
export const withoutOrderData = <Values extends object>(values: Values & Partial<GuestInformation>) => {
  const {companyId, ...rest} = values;
  return rest;
};

/** The back end needs no record of who chose an address, nor of the stores that the app has found or followed a link to. */
const withoutOrigin = <Values extends Address>({
  memberId: _memberId,
  guestEmail: _guestEmail,
  servedBy: _foundId,
  linkedStoreId: _linkedId,
  ...address
}: Values) => address;

export const denormalizeGuestUser = (guestInfo: GuestInformation, address?: Address | null) => ({
  user: snakeKeys({...withoutOrderData(guestInfo), email: guestInfo.email.toLowerCase()}),
  // A store's address isn't the guest's.
  address: address && (address.storeId ? null : snakeKeys(withoutOrigin(address))),
});

/** A record that is already in the back end's form stays as it is. */
export const denormalizeAddress = ({address, ...rest}: AddressValues) =>
  snakeKeys({textAddress: address, ...withoutOrigin(rest)});

/** Sends what the form holds and no more, so that a form without a field doesn't empty it. */
export const denormalizeUpdateUser = ({
  birthdate,
  newsletterSubscription,
  idNumber,
  password,
  email,
  ...rest
}: ProfileValues) => ({
  user: snakeKeys({
    birthdate: dateForRequest(birthdate),
    ...(newsletterSubscription !== undefined && {subscriptionAttributes: {accepted: newsletterSubscription}}),
    ...(idNumber !== undefined && {idNumber: idNumber || null}),
    // With a password, the e-mail only identifies who confirms the change. Neither is sent.
    ...(!password && {email}),
    ...rest,
  }),
});

export const denormalizeCompleteUser = (values: ProfileValues) => {
  const {newsletterSubscription, privacyPolicies, ...rest} = withoutOrderData(values);
  return {
    user: snakeKeys({
      subscriptionAttributes: {accepted: newsletterSubscription},
      privacyPolicies: {accept: privacyPolicies},
      ...rest,
    }),
  };
};

export const getIdentificationType = (type: CompanyValues['identificationType']) =>
  typeof type === 'string' ? type : type?.title;
