import type {DeliveryDetails, DraftChoice} from '@/store/delivery/types';
import {
  type Address,
  type AddressKind,
  getAddressText,
  hasCoordinates,
  hasValidAddress,
  type ScheduledDelivery,
} from '@/utils/addresses';

/** What the customer has entered but not yet confirmed. */
export interface AddressForm {
  /** Its `textAddress` is the text in the search field. */
  address: Address;
  /** What is shown under the field: the stores for the address, the saved and recent addresses, or nothing. */
  mode: 'stores' | 'suggestions' | 'typing';
  /** The list of matching places is open. */
  displayList: boolean;
  choice: DraftChoice;
  details: DeliveryDetails;
  slot: ScheduledDelivery;
  /** The kind of a saved address that lacks place data. Confirming rewrites it with the complete place. */
  currentKind?: AddressKind;
}

export type FormEvent =
  | {type: 'typed'; text: string}
  | {type: 'chosen'; address: Address}
  | {type: 'described'; changes: DeliveryDetails}
  | {type: 'changed'; values: Partial<Pick<AddressForm, 'displayList' | 'choice' | 'slot'>>};

const NO_CHOICE: DraftChoice = {store: null, type: null};

/** The address with the same line as `address`, which is saved, and as `textAddress`, which is shown. */
export const withText = (address: Address, text = getAddressText(address)): Address => ({
  ...address,
  address: text,
  textAddress: text,
});

const showAddress = (address: Address) => ({
  address,
  mode: hasCoordinates(address) ? ('stores' as const) : ('typing' as const),
  // An incomplete address has to be picked again from the list.
  displayList: Boolean(address.textAddress) && !hasValidAddress(address),
  choice: NO_CHOICE,
  details: {apartmentDetails: address.apartmentDetails ?? '', dispatchNote: address.dispatchNote ?? ''},
});

/** The default store's address has no text, and says nothing about the customer. */
export const openForm = (start: Address): AddressForm =>
  start.textAddress
    ? {...showAddress(withText(start, start.textAddress)), slot: {}}
    : {...showAddress({textAddress: ''}), slot: {}, mode: 'suggestions'};

export const formReducer = (form: AddressForm, event: FormEvent): AddressForm => {
  switch (event.type) {
    case 'typed': {
      // A store's address isn't shown, so whoever types begins with an empty field.
      if (form.address.storeId) return event.text ? formReducer(openForm({}), event) : form;
      const {text: textAddress} = event;
      if (textAddress === form.address.textAddress) return form;
      // Whoever empties the field wants another address, which must not overwrite the saved one.
      if (!textAddress) return {...form, address: {textAddress}, mode: 'suggestions', currentKind: undefined};
      const mode = form.mode === 'stores' ? 'typing' : form.mode;
      return {...form, address: {...form.address, textAddress}, mode, displayList: true};
    }
    case 'chosen': {
      const address = withText(event.address);
      const incompleteKind = hasValidAddress(address) ? undefined : address.kind;
      return {...form, ...showAddress(address), currentKind: incompleteKind ?? form.currentKind};
    }
    case 'described':
      return {...form, details: {...form.details, ...event.changes}};
    case 'changed':
      return {...form, ...event.values};
  }
};
