import {strings as search} from '@/app/screens/Home/screens/EditAddress/texts';
import type {AddressValues, SavedAddress} from '@/store/auth/types';
import type {Address, AddressKind} from '@/utils/addresses';
import {compareTwoObjects} from '@/utils/records';

import {strings} from './texts';

export interface SavedAddressForm {
  /** The text of the search field. */
  input: string;
  /** The place that was picked, or the saved one. */
  place: Address | null;
  kind?: AddressKind;
  apartmentDetails: string;
  dispatchNote: string;
}

export const toForm = (saved?: SavedAddress): SavedAddressForm => ({
  input: saved?.textAddress ?? '',
  place: saved ? {...saved, address: saved.textAddress ?? '', hasStreetNumber: true} : null,
  kind: saved?.kind,
  apartmentDetails: saved?.apartmentDetails ?? '',
  dispatchNote: saved?.dispatchNote ?? '',
});

export const toValues = ({place, kind, apartmentDetails, dispatchNote}: SavedAddressForm): AddressValues => {
  const {address, formattedAddress, latitude, longitude, region, commune, googlePlaceId} = place ?? {};
  return {
    kind,
    latitude,
    longitude,
    apartmentDetails,
    dispatchNote,
    address,
    fullAddress: formattedAddress,
    formattedAddress,
    region,
    commune,
    googlePlaceId,
  };
};

/** Why the address can't be saved. The field has to show the place: a text that was only typed is no address. */
export const getAddressError = ({input, place}: SavedAddressForm): string | undefined => {
  if (input !== place?.address) return search.PICK_ADDRESS();
  return place.hasStreetNumber ? undefined : strings.MISSING_STREET_NUMBER_MSG();
};

export const canSave = (form: SavedAddressForm, saved?: SavedAddress): boolean =>
  Boolean(form.kind && form.input) &&
  !getAddressError(form) &&
  !compareTwoObjects(toValues(form), toValues(toForm(saved)));
