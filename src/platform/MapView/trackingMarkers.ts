import Courier from '@drawings/courier.svg';
import End from '@drawings/end.svg';
import Store from '@drawings/store.svg';

/** Each is centred on its position. The courier passes over the other two. */
export const TRACKING_MARKERS = [
  {name: 'store', Image: Store, size: 60, zIndex: 0},
  {name: 'courier', Image: Courier, size: 35, zIndex: 1},
  {name: 'destination', Image: End, size: 20, zIndex: 0},
] as const;
