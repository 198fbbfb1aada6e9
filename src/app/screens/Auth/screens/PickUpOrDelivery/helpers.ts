import {DISPATCH_METHODS, isDelivery, LATER} from '@/store/delivery/methods';
import type {DeliveryTimeOption, DispatchSection, DispatchTab, DraftChoice} from '@/store/delivery/types';
import type {NavigatorState} from '@/store/nav/model';
import type {Address, ScheduledDelivery} from '@/utils/addresses';
import {isEmptyObject} from '@/utils/records';

interface Timing {
  /** What the customer picked on this screen. */
  slot: ScheduledDelivery;
  /** The address whose earlier slot fills in what they didn't pick. */
  address?: Address;
  option?: Partial<DeliveryTimeOption>;
}

/** The slot to keep with the active address; empty for an order that is wanted as soon as possible. */
export const getScheduledDelivery = (
  {store, type}: DraftChoice,
  {slot, address, option}: Timing,
): ScheduledDelivery => {
  const isDeliveredLater = isDelivery(type) && (option?.id === LATER || !store?.open);
  if (!isDeliveredLater && isEmptyObject(slot)) return {};
  return {
    scheduledDeliveryDay: slot.scheduledDeliveryDay ?? address?.scheduledTime?.scheduledDeliveryDay,
    scheduledDeliveryTime: slot.scheduledDeliveryTime ?? address?.scheduledTime?.scheduledDeliveryTime,
  };
};

/** Whether the checkout is open in the main stack. */
export const isButtonToGoToCheckout = ({routes: [mainStack]}: NavigatorState): boolean =>
  mainStack?.state?.routes.some(({name}) => name === 'Cart') ?? false;

export const findDispatchMethodByTitle = (sections: readonly DispatchSection[], tab: DispatchTab) =>
  sections.find(({title}) => title === tab);

export interface DispatchMethodTab {
  name: DispatchTab;
  isDisabled: boolean;
}

/** A tab is disabled when only the other one has places, unless nobody knows: its search is under way or has failed. */
export const getDispatchMethodTabs = (
  sections: readonly DispatchSection[],
  unknownTabs: readonly DispatchTab[],
): DispatchMethodTab[] =>
  DISPATCH_METHODS.map(name => ({
    name,
    isDisabled: sections.length > 0 && !findDispatchMethodByTitle(sections, name) && !unknownTabs.includes(name),
  }));
