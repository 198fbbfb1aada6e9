import type {ReactElement} from 'react';
import {StyleSheet} from 'react-native';

import {Separator} from '@/app/components/Separator';
import {SwipeToDeleteList} from '@/app/components/SwipeToDeleteList';
import {CartItemRow} from '@/app/screens/Home/components/CartItem';
import {useLineList} from '@/app/screens/Home/components/CartItem/useLineList';
import {useSelector} from '@/app/useSelector';
import {getItems} from '@/store/cart/selectors';

import {EmptyCart} from './EmptyCart';

interface Props {
  withoutAmountButtons?: boolean;
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
}

// Every mounted line greys out its buttons during a price request, so a long cart keeps few of them.
const MOUNTED_SCREENS = 5;

const RowSeparator = () => <Separator style={styles.separator} />;

export const OrderDetailList = (props: Props) => {
  const lines = useSelector(getItems);
  const currentSelectedPromo = useSelector(({offer}) => offer.selectedPromo);

  return (
    <SwipeToDeleteList
      {...props}
      {...useLineList(lines)}
      ItemSeparatorComponent={RowSeparator}
      ListEmptyComponent={EmptyCart}
      contentContainerStyle={styles.content}
      currentSelectedPromo={currentSelectedPromo}
      isCartDetail
      showUpselling
      renderItem={CartItemRow}
      shouldAnimate={false}
      windowSize={MOUNTED_SCREENS}
    />
  );
};

const styles = StyleSheet.create({
  content: {flexGrow: 1},
  separator: {marginHorizontal: 10},
});
