import {product} from '@test/cartLines';
import {until} from '@test/until';
import {type Shop, withCart} from '@test/withCart';

import {getCurrentRouteName} from '../../nav/model';

let shop: Shop;
withCart(opened => (shop = opened));

const KEPT = [product(210)];

beforeEach(() => shop.fill(product(221), product(210)));

it.each([
  ['itemsUnavailable', KEPT, 'missingItems', ['1x210'], 'Menu'],
  ['itemsUnavailable', [], 'noItemsLeft', [], 'Menu'],
  ['repeatOrder', KEPT, 'missingItems', ['1x221', '2x210'], 'Menu'],
  ['repeatOrder', [], 'noItemsLeft', ['1x221', '1x210'], 'Menu'],
] as const)('goes ahead with the lines that are left: %s (%#)', async (type, kept, dialogType, contents, route) => {
  const dialog = shop.catalogue.getDialog('missingItems')({
    type,
    missingItems: [product(221)],
    cartItems: [...kept],
    addToCart: true,
  });
  dialog.dialogContent!.onAccept();
  await until(() => !shop.getState().cart.pricesLoading);
  expect([dialog.dialogType, shop.contents(), getCurrentRouteName(shop.getState().nav)]).toEqual([
    dialogType,
    contents,
    route,
  ]);
});
