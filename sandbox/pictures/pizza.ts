// Draws every pizza as an SVG string. Two lists are the two halves; one list is a whole pizza.
//   pizza(['pepperoni', 'basil'])    pizza(['ham'], ['mushroom', 'olive'])    pizza([]) is plain cheese
// topping('olive') is the image of one ingredient. Colours are palette tokens.

// One piece of each topping, lying flat around 0,0 in a circle of radius 7.
const pieces = {
  pepperoni:
    '<circle r="6.6" fill="#BA151A"/><circle r="5.2" fill="#C84448"/><path d="M-2-2h.01M2.3-1h.01M-.5 2.4h.01" stroke="#ffdf9e" stroke-width="1.5"/>',
  ham: '<path d="M-4-3.5H4V3.5H-4z" fill="#ffb0b0" stroke="#ffb0b0" stroke-width="3"/><path d="M-4 3.5H4V-3.5" stroke="#ff8a8a" stroke-width="1.6"/>',
  bacon:
    '<path d="M-3.8 1q2-2.5 3.8-1t3.8-1" stroke="#a05854" stroke-width="8"/><path d="M-5-1q2.5-2.5 5-1t5-1M-5 3q2.5-2.5 5-1t5-1" stroke="#ffb0b0" stroke-width="1.5"/>',
  chicken:
    '<path d="M-6 1c-1-5 3-6 6-5s7 1 6 5-5 4-7 4-5-1-5-4z" fill="#fefdfc"/><path d="M-3-1.5l2 4M.8-2.3l2 4" stroke="#F0AD4E" stroke-width="1.6"/>',
  beef: '<path d="M-5-2c2-4 5-3 7-2s4 3 3 5-3 4-6 3-5-3-4-6z" fill="#8d3733"/><path d="M-2-1h.01M2 1h.01" stroke="#be8c8a" stroke-width="1.8"/>',
  mushroom:
    '<path d="M-5.5.5C-5.5-4-3-5.5 0-5.5S5.5-4 5.5.5C4 1.5 1.5.8 1.5.8V4.5a1.5 1.5 0 0 1-3 0V.8S-4 1.5-5.5.5z" fill="#fefdfc" stroke="#aea59c" stroke-width="1.6"/>',
  onion: '<path d="M-5.8 3.5A6.2 6.2 0 0 1 5.2-2.5M-2.3 5A3.5 3.5 0 0 1 3.2 1" stroke="#a18aa8" stroke-width="2"/>',
  pepper:
    '<path d="M-3.7 4A3.6 3.6 0 0 1-3.5-2.5 3.6 3.6 0 0 1 3.5-2.5 3.6 3.6 0 0 1 3.7 4 5 5 0 0 1-3.7 4z" stroke="#93a709" stroke-width="2.4"/>',
  tomato:
    '<circle r="6.6" fill="#C84448"/><path d="M0-2v-1.6M1.7 1l1.4.8M-1.7 1l-1.4.8" stroke="#ffdf9e" stroke-width="3"/>',
  olive:
    '<path d="M-5-2a2.4 2.4 0 1 0 4.8 0 2.4 2.4 0 1 0-4.8 0M.8 3a2.4 2.4 0 1 0 4.8 0 2.4 2.4 0 1 0-4.8 0" stroke="#2f0200" stroke-width="2.2"/>',
  jalapeno:
    '<circle r="4.6" fill="#f0f9b4" stroke="#93a709" stroke-width="2.4"/><path d="M-1.3-.8h.01M1.3-.8h.01M0 1.5h.01" stroke="#fff" stroke-width="1.6"/>',
  corn: '<path d="M-3.5-2h.4M1.5-3.5h.4M3.5 1.5h.4M-1 2.5h.4" stroke="#ED9F00" stroke-width="3.4"/>',
  pineapple:
    '<path d="M-5-2Q0-5.5 5-2L2.5 4h-5z" fill="#F6BB42" stroke="#F6BB42" stroke-width="2.5"/><path d="M-2.5-1.5l1 4.5M2.5-1.5l-1 4.5" stroke="#ED9F00" stroke-width="1.5"/>',
  mozzarella:
    '<path d="M-6 0c0-4 3-6 6-6s6 2 6 6-2 5.5-6 5.5S-6 4-6 0z" fill="#fefdfc"/><path d="M-1 3.5Q3.5 3.5 4 0" stroke="#f5e8dc" stroke-width="1.8"/>',
  blueCheese:
    '<path d="M-6-1c1-4 5-5 8-4s5 4 4 7-5 4-8 3-5-2-4-6z" fill="#fefdfc"/><path d="M-2-1l1 .5M2-2h.01M1.5 2l1-.5" stroke="#5c936f" stroke-width="1.8"/>',
  tomatoSauce: '<circle r="7" fill="#f5e8dc"/><circle r="5" fill="#C84448"/>',
  barbecueSauce: '<circle r="7" fill="#f5e8dc"/><circle r="5" fill="#8d3733"/>',
  garlicSauce:
    '<circle r="7" fill="#f5e8dc"/><circle r="5" fill="#fff0d2"/><path d="M-1.5-1h.01M1.5 1h.01" stroke="#307E45" stroke-width="1.6"/>',
  basil: '<path d="M-7 0Q0-7.5 7 0 0 7.5-7 0z" fill="#307E45"/><path d="M-7 0Q0 7.5 7 0z" fill="#2d5d2a"/>',
};

export type Topping = keyof typeof pieces;

export const isTopping = (name: string): name is Topping => Object.hasOwn(pieces, name);

// Crust with baked spots, a rim of sauce, cheese that has run a little and browned here and there.
const base =
  '<circle cx="48" cy="48" r="46" fill="#F0AD4E"/>' +
  '<path d="M93 38.5A46 46 0 0 1 38.5 93 49 49 0 0 0 93 38.5z" fill="#710500" opacity=".16"/>' +
  '<path d="M34 8.5q5-2 11-2.2M89.5 53l-1.5 6M23 82.5l-5-4.5M6.5 42l-1 4" stroke="#CD5821" stroke-width="3.6" opacity=".4"/>' +
  '<path d="M74 17.5l3 3M64 87l-4 1.5M10.5 60l1.5 3.5M19 23h.01" stroke="#CD5821" stroke-width="2.4" opacity=".4"/>' +
  '<circle cx="48" cy="48" r="38.5" fill="#C84448"/>' +
  '<g fill="#ffdf9e"><ellipse cx="48" cy="48" rx="37" ry="34.4" transform="rotate(28 48 48)"/><ellipse cx="48" cy="48" rx="36.8" ry="34" transform="rotate(95 48 48)"/></g>' +
  '<path d="M33 26h3M60 35h.5M72 60l-2 2M49 68h4M25 44l1 3M40 57h.01" stroke="#fff0d2" stroke-width="6"/>' +
  '<path d="M62 24l3 1.5M76 49v2M38 77l-3-1M20 58l-.5-2M50 37h.01" stroke="#F0AD4E" stroke-width="3" opacity=".6"/>';

// Eight places on the right half; turned by 180° they serve the left. None touches the cut.
const places: [number, number][] = [
  [55.5, 21.5],
  [67.5, 28.5],
  [75, 41.5],
  [74, 56.5],
  [66.5, 68.5],
  [55.5, 74.5],
  [57.5, 38.5],
  [58, 57.5],
];

export const svg = (viewBox: string, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}" fill="none" stroke-linecap="round" stroke-linejoin="round">${body}</svg>`;

export const put = (name: Topping | undefined, x: number, y: number, turn = 0) =>
  name ? `<g transform="translate(${x} ${y}) rotate(${turn})">${pieces[name]}</g>` : '';

// The toppings take turns from place to place, so each spreads over the whole half.
const half = (toppings: Topping[], isLeft: boolean) =>
  places
    .map(([x, y], i) => put(toppings[i % toppings.length], isLeft ? 96 - x : x, isLeft ? 96 - y : y, i * 77))
    .join('');

export const topping = (name: Topping) => svg('-8 -8 16 16', pieces[name]);

export const pizza = (left: Topping[], right?: Topping[]) => {
  const middle = right ? undefined : left.at(-1);
  return svg('0 0 96 96', base + half(left, true) + half(right ?? left, false) + put(middle, 48, 48));
};
