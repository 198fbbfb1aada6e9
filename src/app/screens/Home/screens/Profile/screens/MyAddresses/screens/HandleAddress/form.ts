import type {AddressValues, SavedAddress} from '@/store/auth/types';
import type {Address, AddressKind} from '@/utils/addresses';

export interface AddressForm {
  /** The text of the search field. */
  input: string;
  /** The place that was picked, or the saved one. */
  place: Address | null;
  kind?: AddressKind;
  apartmentDetails: string;
  dispatchNote: string;
}

export const toForm = (saved?: SavedAddress): AddressForm => ({
  input: saved?.textAddress ?? '',
  place: saved ? {...saved, address: saved.textAddress ?? '', hasStreetNumber: true} : null,
  kind: saved?.kind,
  apartmentDetails: saved?.apartmentDetails ?? '',
  dispatchNote: saved?.dispatchNote ?? '',
});

const comparable = ({place, kind, apartmentDetails, dispatchNote}: AddressForm) =>
  JSON.stringify([place?.address, place?.latitude, place?.longitude, kind, apartmentDetails, dispatchNote]);

/** The field has to show the place that would be saved: a text that was only typed is no address. */
export const canSave = (form: AddressForm, saved?: SavedAddress): boolean => {
  const {input, place, kind} = form;
  const hasPlace = input !== '' && input === place?.address && place.hasStreetNumber;
  return Boolean(kind && hasPlace) && comparable(form) !== comparable(toForm(saved));
};

export const toValues = ({place, kind, apartmentDetails, dispatchNote}: AddressForm): AddressValues => {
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
