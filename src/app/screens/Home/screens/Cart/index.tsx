import {PlaceholderContent} from '@/app/navigation/Placeholder';

import {useBetterPrices} from './useBetterPrices';

/** The checkout. Its form isn't built yet. */
const Cart = () => {
  useBetterPrices();
  return <PlaceholderContent />;
};

export default Cart;
