import {readFileSync} from 'node:fs';
import {join} from 'node:path';

import {isTopping, pizza, topping, type Topping} from './pizza';

const DRAWINGS = join(__dirname, '../../assets/drawings');
const BACKGROUND = '#becdbd';

interface Frame {
  width: number;
  height: number;
  hasBackground: boolean;
  /** Height of a pizza as a share of the frame's: a wide image crops it. */
  pizza: number;
}

const SQUARE = {width: 300, height: 300, hasBackground: true, pizza: 0.86};
const WIDE = {width: 500, height: 200, hasBackground: true, pizza: 1.5};

const FRAMES: Record<string, Frame> = {
  icon: {...SQUARE, hasBackground: false, pizza: 1},
  photo: WIDE,
  delivery_photo: WIDE,
  photo_app: SQUARE,
  delivery_photo_app: SQUARE,
  pizza_edit: {width: 500, height: 400, hasBackground: true, pizza: 0.86},
  banner: {width: 500, height: 600, hasBackground: true, pizza: 0.7},
};

const OTHERS = ['drink', 'side', 'dessert'];

const toToppings = (names: string): Topping[] => names.split('-').filter(isTopping);

/** "pizza-ham-olive" is a pizza, "pizza-ham--olive" has two halves, "topping-olive" is one ingredient. */
const drawItem = (name: string) => {
  const [, kind, toppings = ''] = /^(pizza|topping)(?:-(.*))?$/.exec(name) ?? [];
  if (kind === 'topping') return isTopping(toppings) ? topping(toppings) : undefined;
  if (kind === 'pizza') {
    const [left = '', right] = toppings.split('--');
    return pizza(toToppings(left), right === undefined ? undefined : toToppings(right));
  }
  const [dish = ''] = name.split('-');
  if (dish === 'dip') return topping('barbecueSauce');
  return OTHERS.includes(dish) ? readFileSync(join(DRAWINGS, `${dish}.svg`), 'utf8') : undefined;
};

const place = (svg: string, x: number, y: number, size: number) =>
  svg.replace('<svg ', `<svg x="${x}" y="${y}" width="${size}" height="${size}" `);

/** Several items, as in an offer, are joined by "_" and drawn side by side. */
export const drawPicture = (category: string, names: string): string | undefined => {
  const frame = Object.hasOwn(FRAMES, category) ? FRAMES[category] : undefined;
  const items = names.split('_').map(drawItem);
  if (!frame || items.some(item => !item)) return undefined;

  const {width, height, hasBackground} = frame;
  const isSinglePizza = names.startsWith('pizza') && items.length === 1;
  const share = isSinglePizza || !hasBackground ? frame.pizza : 0.8;
  const column = width / items.length;
  const size = isSinglePizza ? height * share : Math.min(height, column) * share;
  const body = items.map((item, index) => place(item!, column * (index + 0.5) - size / 2, (height - size) / 2, size));
  const background = hasBackground ? `<rect width="${width}" height="${height}" fill="${BACKGROUND}"/>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${background}${body.join('')}</svg>`;
};
