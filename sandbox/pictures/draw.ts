import {dish} from './dishes';
import {isTopping, pizza, put, svg, topping, type Topping} from './pizza';

const GROUND = '#becdbd';

/** Centre and diameter, as shares of the frame's width, height and height. */
type Spot = [x: number, y: number, size: number];

export interface Frame {
  width: number;
  height: number;
  /** Where a pizza goes when it is alone: a wide image shows only a part of it. */
  pizza: Spot;
  /** Where one, two or three things go, from back to front. */
  layouts: Spot[][];
}

const SQUARE: Frame = {
  width: 300,
  height: 300,
  pizza: [0.5, 0.5, 0.86],
  layouts: [
    [[0.5, 0.5, 0.76]],
    [
      [0.4, 0.41, 0.72],
      [0.71, 0.7, 0.5],
    ],
    [
      [0.5, 0.39, 0.7],
      [0.25, 0.74, 0.42],
      [0.76, 0.73, 0.42],
    ],
  ],
};

const WIDE: Frame = {
  width: 500,
  height: 200,
  pizza: [0.5, 0.5, 1.5],
  layouts: [
    [[0.5, 0.5, 0.84]],
    [
      [0.36, 0.5, 1.2],
      [0.72, 0.52, 0.84],
    ],
    [
      [0.5, 0.5, 1.2],
      [0.2, 0.56, 0.7],
      [0.8, 0.54, 0.7],
    ],
  ],
};

const FRAMES: Record<string, Frame> = {
  icon: {...SQUARE, pizza: [0.5, 0.5, 1], layouts: [[[0.5, 0.5, 1]], ...SQUARE.layouts.slice(1)]},
  photo: WIDE,
  delivery_photo: WIDE,
  photo_app: SQUARE,
  delivery_photo_app: SQUARE,
  pizza_edit: {...SQUARE, width: 500, height: 400},
};

const toToppings = (names: string): Topping[] => names.split('-').filter(isTopping);

/** "pizza-ham-olive" is a pizza, "pizza-ham--olive" has two halves, "topping-olive" is one ingredient. */
const drawThing = (name: string) => {
  const [, kind, toppings = ''] = /^(pizza|topping)(?:-(.*))?$/.exec(name) ?? [];
  if (kind === 'topping') return isTopping(toppings) ? topping(toppings) : undefined;
  if (kind !== 'pizza') return dish(name);
  const [left = '', right] = toppings.split('--');
  return pizza(toToppings(left), right === undefined ? undefined : toToppings(right));
};

const isAlonePizza = (names: string) => names.startsWith('pizza') && !names.includes('_');

/** Several things, as in an offer, are joined by "_". */
export const arrange = ({width, height, ...frame}: Frame, names: string) => {
  const things = names.split('_').map(drawThing);
  const spots = isAlonePizza(names) ? [frame.pizza] : frame.layouts[things.length - 1];
  if (!spots || things.includes(undefined)) return undefined;
  return spots
    .map(([x, y, share], index) => {
      const size = Math.round(height * share);
      const box = `x="${Math.round(width * x - size / 2)}" y="${Math.round(height * y - size / 2)}"`;
      return things[index]!.replace('<svg ', `<svg ${box} width="${size}" height="${size}" `);
    })
    .join('');
};

/** Loose toppings, as if dropped on the table. */
export const scatter = (toppings: Topping[], places: [x: number, y: number][], scale: number) =>
  places
    .map(([x, y], index) => {
      const piece = put(toppings[index % toppings.length], 0, 0, index * 67 + 20);
      return `<g transform="translate(${x} ${y}) scale(${scale})">${piece}</g>`;
    })
    .join('');

const BESIDE_A_WIDE_PIZZA: [number, number][] = [
  [38, 42],
  [74, 104],
  [32, 160],
  [458, 36],
  [428, 112],
  [468, 164],
];

export const drawPicture = (category: string, names: string): string | undefined => {
  const frame = Object.hasOwn(FRAMES, category) ? FRAMES[category] : undefined;
  const things = frame && arrange(frame, names);
  if (!frame || !things) return undefined;

  const {width, height} = frame;
  const ground = category === 'icon' ? '' : `<rect width="${width}" height="${height}" fill="${GROUND}"/>`;
  const garnish =
    frame === WIDE && isAlonePizza(names) ? scatter([...toToppings(names), 'basil'], BESIDE_A_WIDE_PIZZA, 2.6) : '';
  return svg(`0 0 ${width} ${height}`, ground + garnish + things);
};
