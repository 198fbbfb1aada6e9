import type {AddressValues, SavedAddress} from '@/store/auth/types';
import type {Address, AddressKind} from '@/utils/addresses';
import {compareTwoObjects} from '@/utils/records';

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

/** The field has to show the place that would be saved: a text that was only typed is no address. */
export const canSave = (form: SavedAddressForm, saved?: SavedAddress): boolean => {
  const {input, place, kind} = form;
  const hasPlace = input !== '' && input === place?.address && place.hasStreetNumber;
  return Boolean(kind && hasPlace) && !compareTwoObjects(toValues(form), toValues(toForm(saved)));
};
