import {strings} from '@/app/screens/Home/screens/Profile/screens/MyAddresses/screens/HandleAddress/texts';
import {ADDRESS_TYPES, type AddressKind} from '@/utils/addresses';
import type {SourceModel} from '@/utils/models';
import Building from '@drawings/ic_dpt.svg';
import Heart from '@drawings/ic_heart.svg';
import House from '@drawings/ic_house.svg';
import Signpost from '@drawings/ic_loc.svg';

export interface AddressKindModel {
  id: number;
  option: AddressKind;
  icon: SourceModel;
  name: string;
  title: string;
}

// Getters, since the back end can replace texts after this module has loaded.
const kind = (id: number, option: AddressKind, icon: SourceModel, text: () => string): AddressKindModel => ({
  id,
  option,
  icon,
  get name() {
    return text();
  },
  get title() {
    return text();
  },
});

/** What a saved address can be, as choices for a checkbox list. */
export const addressKinds: readonly AddressKindModel[] = [
  kind(1, ADDRESS_TYPES.HOME, House, strings.HOME),
  kind(2, ADDRESS_TYPES.WORK, Building, strings.WORK),
  kind(3, ADDRESS_TYPES.COUPLE, Heart, strings.COUPLE),
  kind(4, ADDRESS_TYPES.OTHER, Signpost, strings.OTHER),
];

export const getAddressKindByOption = (option?: string | null) => addressKinds.find(entry => entry.option === option);
