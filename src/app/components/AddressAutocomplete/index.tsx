import type {Address} from '@/utils/addresses';
import {getAddressDetails} from '@/utils/places';

import {PlacesAutocomplete, type PlacesAutocompleteProps} from './PlacesAutocomplete';

/** An address that the customer has picked; `address` is the text to show. */
export type ChosenAddress = Address & {address: string};

interface Props extends Omit<PlacesAutocompleteProps, 'onPress'> {
  onPress: (place: ChosenAddress) => void;
}

/** The address search field. The screen owns its text, and gets the place that the customer picks. */
export const AddressAutocomplete = ({onPress, ...props}: Props) => (
  <PlacesAutocomplete
    {...props}
    onPress={(prediction, details) => {
      const place = getAddressDetails(prediction, details);
      onPress({...place, address: place.address || prediction.description});
    }}
  />
);
