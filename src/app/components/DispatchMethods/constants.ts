import {LATER, NOW} from '@/store/delivery/methods';
import type {DeliveryTimeOption} from '@/store/delivery/types';
import {ANY_ADDRESS_IS_VALID} from '@/utils/addresses';

import {strings} from './texts';

// Where houses have no number, the courier depends on the customer's directions.
export const apartmentDetailsMaxLength = ANY_ADDRESS_IS_VALID ? 44 : 10;
export const isDispatchNotesRequired = ANY_ADDRESS_IS_VALID;

export const deliveryTimeOptions: readonly [now: DeliveryTimeOption, later: DeliveryTimeOption] = [
  {id: NOW, label: strings.NOW(), value: strings.NOW()},
  {id: LATER, label: strings.LATER(), value: strings.LATER()},
];
