import type {NavigatorState} from '../nav/model';

import {DISPATCH_METHODS} from './methods';
import type {DispatchSection, DispatchTab} from './types';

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
