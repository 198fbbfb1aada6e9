import {useEffect, useState} from 'react';

import {Text} from '@/app/components/Text';
import {strings} from '@/app/screens/Home/screens/Menu/components/CustomPizza/texts';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {isSameCartItem} from '@/store/cart/identity';
import type {CartItem} from '@/store/cart/types';
import {findMissingInLine} from '@/store/pizza/cartCheck';

/** Says what a pizza has come to lack since it was put into the cart. Its editor offers replacements. */
export const MissingNote = ({cartItem}: {cartItem: CartItem}) => {
  const dispatch = useDispatch();
  const storeId = useSelector(({delivery}) => delivery.selectedStore?.id);
  const [note, setNote] = useState('');
  // Another quantity or price changes the line, but not how it's made.
  const [checked, setChecked] = useState(cartItem);
  if (!isSameCartItem(checked, cartItem)) setChecked(cartItem);

  useEffect(() => {
    let isWanted = true;
    void dispatch(findMissingInLine(checked)).then(
      missing => isWanted && setNote(missing.map(({name}) => strings.SOLD_OUT(name)).join('\n')),
    );
    return () => {
      isWanted = false;
    };
  }, [checked, dispatch, storeId]);

  return (
    !!note && (
      <Text warning900 xxsBody>
        {note}
      </Text>
    )
  );
};
