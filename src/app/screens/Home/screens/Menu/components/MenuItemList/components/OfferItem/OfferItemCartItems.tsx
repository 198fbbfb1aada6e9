import {Separator} from '@/app/components/Separator';
import {SwipeToDeleteList} from '@/app/components/SwipeToDeleteList';
import {CartItemRow} from '@/app/screens/Home/components/CartItem';
import {useLineList} from '@/app/screens/Home/components/CartItem/useLineList';
import {colors} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {cartOfferItemSelector} from '@/store/cart/selectors';
import type {Promotion} from '@/store/offer/types';

const WHITE = {backgroundColor: colors.white};
const Gap = () => <Separator separatorStyle={WHITE} />;

/** The cart's lines of an offer, under its classic card. */
const OfferItemCartItems = ({offer}: {offer: Promotion}) => {
  const lines = useSelector(state => cartOfferItemSelector(state, {item: offer}));
  return <SwipeToDeleteList {...useLineList(lines)} ItemSeparatorComponent={Gap} renderItem={CartItemRow} />;
};

export default OfferItemCartItems;
