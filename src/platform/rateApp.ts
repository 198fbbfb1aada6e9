import {strings} from '@/config/texts/app';

import {showSystemAlert} from './alert';
import {storage} from './storage';
import {openStorePage} from './storePage';

/** Stored per device, not per customer. */
interface RateSettings {
  /** How many orders were confirmed to the customer. */
  orders: number;
  /** The customer rated the app or never wants to: the question isn't asked again. */
  rated: boolean;
}

const KEY = '@Rate:settings';
const DELAY = 1000;

const setRateSettings = (settings: RateSettings) => storage.set(KEY, settings);

/** Opens the app's store page. If that works, the given settings are saved as rated. */
export const goToPlatformStore = async (settings?: RateSettings): Promise<void> => {
  if ((await openStorePage()) && settings) await setRateSettings({...settings, rated: true});
};

const askForRating = (settings: RateSettings) =>
  showSystemAlert({
    title: strings.RATE_TITLE(),
    message: strings.RATE_SUBTITLE(),
    buttons: [
      {text: strings.RATE_CONFIRM(), onPress: () => goToPlatformStore(settings)},
      {text: strings.RATE_LATER()},
      {text: strings.RATE_DENIED(), onPress: () => setRateSettings({...settings, rated: true})},
    ],
  });

/** Counts a confirmed order. After every second one the customer is asked to rate the app. */
export const showRateModal = async (): Promise<void> => {
  const {orders, rated} = await storage.update<RateSettings>(KEY, stored => ({
    orders: (stored?.orders ?? 0) + 1,
    rated: stored?.rated ?? false,
  }));
  if (!rated && orders % 2 === 0) setTimeout(() => askForRating({orders, rated}), DELAY);
};
