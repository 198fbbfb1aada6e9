import {readFileSync} from 'node:fs';
import {join} from 'node:path';

import {isTopping, pizza, topping, type Topping} from './pizza';

const DRAWINGS = join(__dirname, '../../assets/drawings');
const GROUND = '#becdbd';

interface Frame {
  width: number;
  height: number;
  hasGround: boolean;
  /** Height of a pizza as a share of the frame's: a wide picture shows a part of it. */
  pizza: number;
}

const SQUARE = {width: 300, height: 300, hasGround: true, pizza: 0.86};
const WIDE = {width: 500, height: 200, hasGround: true, pizza: 1.5};

const FRAMES: Record<string, Frame> = {
  icon: {...SQUARE, hasGround: false, pizza: 1},
  photo: WIDE,
  delivery_photo: WIDE,
  photo_app: SQUARE,
  delivery_photo_app: SQUARE,
  pizza_edit: {width: 500, height: 400, hasGround: true, pizza: 0.86},
  banner: {width: 500, height: 600, hasGround: true, pizza: 0.7},
};

const OTHERS = ['drink', 'side', 'dessert'];

const toToppings = (names: string): Topping[] => names.split('-').filter(isTopping);

/** "pizza-ham-olive" is a pizza, "pizza-ham--olive" has two halves, "topping-olive" is one ingredient. */
const drawThing = (name: string) => {
  const [, kind, toppings = ''] = /^(pizza|topping)(?:-(.*))?$/.exec(name) ?? [];
  if (kind === 'topping') return isTopping(toppings) ? topping(toppings) : undefined;
  if (kind === 'pizza') {
    const [left = '', right] = toppings.split('--');
    return pizza(toToppings(left), right === undefined ? undefined : toToppings(right));
  }
  return OTHERS.includes(name) ? readFileSync(join(DRAWINGS, `${name}.svg`), 'utf8') : undefined;
};

const place = (svg: string, x: number, y: number, size: number) =>
  svg.replace('<svg ', `<svg x="${x}" y="${y}" width="${size}" height="${size}" `);

/** Several things, as in an offer, are joined by "_" and stand side by side. */
export const drawPicture = (category: string, names: string): string | undefined => {
  const frame = Object.hasOwn(FRAMES, category) ? FRAMES[category] : undefined;
  const things = names.split('_').map(drawThing);
  if (!frame || things.some(thing => !thing)) return undefined;

  const {width, height, hasGround} = frame;
  const isAlonePizza = names.startsWith('pizza') && things.length === 1;
  const share = isAlonePizza || !hasGround ? frame.pizza : 0.8;
  const column = width / things.length;
  const size = isAlonePizza ? height * share : Math.min(height, column) * share;
  const body = things.map((thing, index) =>
    place(thing!, column * (index + 0.5) - size / 2, (height - size) / 2, size),
  );
  const ground = hasGround ? `<rect width="${width}" height="${height}" fill="${GROUND}"/>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${ground}${body.join('')}</svg>`;
};
