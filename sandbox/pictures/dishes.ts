// Everything on the menu that is not a pizza, on the same 96 by 96 grid and in the same palette.

import {readFileSync} from 'node:fs';
import {join} from 'node:path';

import {put, svg} from './pizza';

const DRAWINGS = join(__dirname, '../../assets/drawings');

const readDrawing = (name: string) => readFileSync(join(DRAWINGS, `${name}.svg`), 'utf8');

const CRUST = '#F0AD4E';
const BAKED = '#CD5821';
const CREAM = '#fff0d2';
const PAPER = '#f5e8dc';
const RED = '#C84448';
const LEAF = '#307E45';
const CHOCOLATE = '#500400';
const COCOA = '#8d3733';
const SHADE = 'fill="#710500" opacity=".16"';

type Place = [x: number, y: number, turn: number];

const repeat = (piece: string, places: Place[]) =>
  places.map(([x, y, turn]) => `<g transform="translate(${x} ${y}) rotate(${turn})">${piece}</g>`).join('');

const around = (count: number, radius: number, turn = 0) =>
  Array.from({length: count}, (_, index): Place => {
    const angle = turn + (360 * index) / count;
    const radians = (angle * Math.PI) / 180;
    return [+(48 + radius * Math.cos(radians)).toFixed(1), +(48 + radius * Math.sin(radians)).toFixed(1), angle];
  });

const dots = (path: string, color: string, width: number) =>
  `<path d="${path}" stroke="${color}" stroke-width="${width}"/>`;

const PLATE = `<circle cx="48" cy="48" r="46" fill="#fefdfc"/><circle cx="48" cy="48" r="39" fill="${PAPER}"/><path d="M93 38.5A46 46 0 0 1 38.5 93 49 49 0 0 0 93 38.5z" ${SHADE}/>`;

const smallDip = (color: string) =>
  `<circle cx="48" cy="48" r="12" fill="#fefdfc"/><circle cx="48" cy="48" r="9" fill="${color}"/><path d="M44 47q2-4 6-3" stroke="#fff" stroke-width="2" opacity=".4"/>`;

const WING =
  `<path d="M4 0H15" stroke="#ffdf9e" stroke-width="4.5"/><path d="M16-2h.01M16 2h.01" stroke="#ffdf9e" stroke-width="5"/>` +
  `<path d="M8-2.5C2-4-1-9-7-9a9 9 0 0 0 0 18C-1 9 2 4 8 2.5z" fill="${BAKED}"/>` +
  `<path d="M-12-2q1-4 6-4" stroke="${CRUST}" stroke-width="2.4"/><path d="M-7 0l-1.5 5M-2-1l-1.3 4.5" stroke="${COCOA}" stroke-width="1.8"/>`;

const WEDGE =
  `<path d="M-15 3Q0-16 15 3 0 8-15 3z" fill="#ffcf6e"/><path d="M-15 3Q0 9 15 3" stroke="${BAKED}" stroke-width="3.2"/>` +
  `<path d="M-6 0q5-4 11-1" stroke="${CRUST}" stroke-width="2"/>${dots('M-3-3l1.5-1M5 2h1', LEAF, 1.6)}`;

const RING =
  `<circle cx="1" cy="1.5" r="11.5" stroke="${BAKED}" stroke-width="7"/><circle r="11.5" stroke="${CRUST}" stroke-width="7"/>` +
  `<circle r="11.5" stroke="#ffdf9e" stroke-width="2" stroke-dasharray=".1 6.5"/>`;

const roll = (filling: string, topping: string) =>
  `<circle cx=".8" cy="1.2" r="13" fill="${BAKED}"/><circle r="13" fill="${CRUST}"/>` +
  `<path d="M0 0a1.8 1.8 0 0 1 3.6 0 4 4 0 0 1-8 0 6.3 6.3 0 0 1 12.6 0 8.6 8.6 0 0 1-15 5.8" stroke="${filling}" stroke-width="2.4"/>${topping}`;

const ICING = `<path d="M-8-4L-3 8-2-9 4 8 5-8 9 3" stroke="#fefdfc" stroke-width="1.6"/>`;

const LETTUCE = `<path d="M-12 0C-10-13 10-14 15 0 10 14-10 13-12 0z" fill="#93a709"/><path d="M-8 0H9M0 0l4-5M0 0l4 5" stroke="#f0f9b4" stroke-width="1.3"/>`;

const big = (topping: Parameters<typeof put>[0], scale: number) =>
  `<g transform="scale(${scale})">${put(topping, 0, 0)}</g>`;

const dip = (color: string, swirl: string, specks: string) =>
  `<circle cx="48" cy="48" r="40" fill="#fefdfc"/><path d="M87 39.500A40 40 0 0 1 39.5 87 43 43 0 0 0 87 39.500z" ${SHADE}/>` +
  `<circle cx="48" cy="48" r="33" fill="${PAPER}"/><circle cx="48" cy="48" r="30" fill="${color}"/>` +
  `<path d="M47 47a4 4 0 0 1 8 1 10 10 0 0 1-19 2 15 15 0 0 1 23-15" stroke="${swirl}" stroke-width="3.5"/>` +
  dots('M31 35h.01M66 50h.01M58 67h.01M36 64l1 1M45 26h1M27 50h.01', specks, 2.6) +
  `<path d="M62 40L87 11" stroke="${CRUST}" stroke-width="12"/><path d="M72 24l4 3.500M79 16l4 3.5" stroke="${BAKED}" stroke-width="3" opacity=".4"/><path d="M62 40l3.5-4" stroke="${color}" stroke-width="13"/>`;

const SCOOP = 'M-16 6a16 16 0 1 1 32 0 4 4 0 0 1-6 4 5 5 0 0 1-10 1 5 5 0 0 1-10-1 4 4 0 0 1-6-4z';
const scoop = (x: number, y: number, color: string) =>
  repeat(
    `<path d="${SCOOP}" fill="${color}"/><path d="M-9-1q2-5 7-5.5" stroke="#fff" stroke-width="2.5" opacity=".45"/>`,
    [[x, y, 0]],
  );

const DISHES: Record<string, string> = {
  'side-wings':
    PLATE +
    repeat(
      WING,
      around(6, 28, 15).map(([x, y, turn]) => [x, y, turn + 58]),
    ) +
    smallDip(COCOA),
  'side-wedges':
    PLATE +
    repeat(
      WEDGE,
      around(8, 26, 10).map(([x, y, turn]) => [x, y, turn + 25]),
    ) +
    smallDip(RED),
  'side-rolls': PLATE + repeat(roll('#BA151A', dots('M-6-8h.01M9 5h.01', LEAF, 2)), around(6, 26.5)) + smallDip(RED),
  'side-rings':
    PLATE +
    repeat(
      RING,
      [...around(5, 24, 20), [48, 47, 0] as Place].map(([x, y]) => [x, y, 0]),
    ),
  'side-salad':
    PLATE +
    repeat(LETTUCE, around(8, 25)) +
    `<circle cx="48" cy="48" r="20" fill="#93a709"/>` +
    around(8, 19, 20)
      .map((place, index) => repeat(big(index % 2 ? 'mozzarella' : 'tomato', 1.5), [place]))
      .join('') +
    repeat(big('basil', 1.2), around(3, 6.5, -30)),
  'drink-water':
    `<path d="M42 15H54V21C54 27 66 29 66 40V87a6 6 0 0 1-6 6H36a6 6 0 0 1-6-6V40C30 29 42 27 42 21z" fill="#eef7f7"/>` +
    `<path d="M33 40H63V86a4 4 0 0 1-4 4H37a4 4 0 0 1-4-4z" fill="#9fd6d2"/><path d="M30 53H66V75H30z" fill="${LEAF}"/>` +
    `<path d="M48 56.500q6 7 6 10a6 6 0 0 1-12 0q0-3 6-10z" fill="#fefdfc"/><path d="M43 10H53" stroke="${CRUST}" stroke-width="10"/>` +
    dots('M38 46h.01M56 45h.01M42 83h.01M55 81h.01', '#fff', 2.5),
  'drink-beer':
    `<path d="M66 40H74a9 9 0 0 1 9 9V64a9 9 0 0 1-9 9H66" stroke="${PAPER}" stroke-width="8"/><path d="M18 24H68V86a7 7 0 0 1-7 7H25a7 7 0 0 1-7-7z" fill="${PAPER}"/>` +
    `<path d="M23 30H63V82a4 4 0 0 1-4 4H27a4 4 0 0 1-4-4z" fill="#F6BB42"/><path d="M33 46V77M43 46V77M53 46V77" stroke="#ED9F00" stroke-width="4"/>` +
    dots('M23 23h.01M35 17h.01M49 18h.01M62 23h.01M30 27H56', '#fefdfc', 19) +
    dots('M20 28V44', '#fefdfc', 8),
  'dessert-cookie':
    `<circle cx="48" cy="48" r="44" fill="${CRUST}"/><path d="M91 39A44 44 0 0 1 39 91 47 47 0 0 0 91 39z" ${SHADE}/><circle cx="47" cy="47" r="36" fill="#ffcf6e" opacity=".55"/>` +
    `<path d="M22 40l6 3 5-2M56 20l2 6 5 2M58 66l5-3 6 1M34 68l4 3" stroke="${BAKED}" stroke-width="1.8" opacity=".4"/>` +
    repeat(`<path d="M-3-3H3L3.5 2-2 3z" fill="${CHOCOLATE}" stroke="${CHOCOLATE}" stroke-width="3"/>`, [
      ...around(7, 30, 8),
      ...around(3, 12, 40),
    ]) +
    repeat(dots('M0 0h1', COCOA, 3.5), around(5, 21, 0)),
  'dessert-cinnamon': PLATE + repeat(`<g transform="scale(1.3)">${roll(COCOA, ICING)}</g>`, around(4, 22.5, 35)),
  'dessert-cheesecake':
    `<path d="M6 85H90" stroke="#fefdfc" stroke-width="7"/><path d="M12 46H84V74H12z" fill="${CREAM}"/><path d="M78 46H84V74H12V70H78z" ${SHADE}/>` +
    `<path d="M15 76H81" stroke="${CRUST}" stroke-width="11"/>${dots('M22 76h.01M36 78h.01M50 75h.01M63 77h.01M76 75h.01', BAKED, 2.4)}` +
    `<path d="M12 46L64 22Q82 28 84 46z" fill="${RED}" stroke="${RED}" stroke-width="3"/><path d="M12 47H84M30 47v7M52 47v12M70 47v5" stroke="#BA151A" stroke-width="6"/>` +
    `<path d="M62 22q0-13 16-14 1 14-16 14z" fill="${LEAF}"/>${dots('M50 31h.01M63 25h.01', '#BA151A', 14)}${dots('M69 35h.01M59 37h.01', CHOCOLATE, 9)}${dots('M48 28h.01M61 22h.01', '#ffb0b0', 2.5)}`,
  'dessert-icecream':
    `<path d="M62 36L78 7" stroke="${CRUST}" stroke-width="8"/>${scoop(47, 24, CREAM)}${scoop(33, 43, COCOA)}${scoop(63, 43, '#ff8a8a')}` +
    `<path d="M17 55H79L72 88a6 6 0 0 1-6 5H30a6 6 0 0 1-6-5z" fill="#fefdfc"/><path d="M19.5 67H76.500L74 79H22z" fill="${RED}"/><path d="M16 55H80" stroke="${PAPER}" stroke-width="6"/>`,
  'dip-barbecue': dip(COCOA, CHOCOLATE, '#be8c8a'),
  'dip-chilli': dip('#BA151A', RED, '#ffdf9e'),
  'dip-garlic': dip('#ffdf9e', CREAM, LEAF),
  'dip-cheese': dip('#F6BB42', '#ffdf9e', BAKED),
  'dip-pesto': dip(LEAF, '#93a709', CREAM),
};

/** The app's own drawing of a glass of cola, filled with something else. */
const LIQUIDS: Record<string, string> = {'drink-tea': BAKED, 'drink-lemonade': '#dbe66c', 'drink-orange': '#ED9F00'};

export const dish = (name: string) => {
  if (['drink', 'side', 'dessert'].includes(name)) return readDrawing(name);
  if (Object.hasOwn(LIQUIDS, name))
    return readDrawing('drink').replace(/(id="drink".*fill=")#\w+/, `$1${LIQUIDS[name]}`);
  return Object.hasOwn(DISHES, name) ? svg('0 0 96 96', DISHES[name]!) : undefined;
};
