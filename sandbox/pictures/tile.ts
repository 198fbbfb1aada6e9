/** Lengths are pixels at this zoom level; the others scale the same town. */
const BASE_ZOOM = 16;
const TILE = 256;
const BLOCK = 64;
/** Every so many streets is an avenue, and carries a name. */
const AVENUE_EVERY = 4;

export const TILE_ZOOMS = {min: 13, max: 19};

const NAMES = ['Los Olivos', 'Del Molino', 'Las Acacias', 'Del Mercado', 'La Estación', 'Del Trigo', 'Los Hornos'];

/** From 0 to 1, and always the same for a block, so that neighbouring tiles fit together. */
const noise = (column: number, row: number, salt = 0) => {
  const mixed = Math.imul(column, 0x27d4eb2d) ^ Math.imul(row, 0x165667b1) ^ Math.imul(salt, 0x9e3779b1);
  return (Math.imul(mixed ^ (mixed >>> 15), 0x85ebca6b) >>> 0) / 2 ** 32;
};

const rect = ([x, y, width, height]: number[], fill: string, radius = 1) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

const drawBlock = (column: number, row: number, hasHouses: boolean) => {
  const kind = noise(column, row);
  const ground = [4, 4, BLOCK - 8, BLOCK - 8];
  if (kind < 0.1) {
    const pond = kind < 0.04 ? '<ellipse cx="34" cy="30" rx="18" ry="13" fill="#b5d9e8"/>' : '';
    return `${rect(ground, '#cfe5c5', 4)}<path d="M14 48h.01M24 52h.01M50 50h.01M13 14h.01" stroke="#aed0a0" stroke-width="8" stroke-linecap="round"/>${pond}`;
  }
  const houses = (hasHouses ? [0, 1, 2, 3] : []).map(lot => {
    const [width, height] = [lot + 1, lot + 5].map(salt => 12 + Math.round(noise(column, row, salt) * 10)) as [
      number,
      number,
    ];
    return rect([lot % 2 ? 55 - width : 9, lot > 1 ? 55 - height : 9, width, height], '#e0d9ce');
  });
  return rect(ground, kind > 0.9 ? '#f6e9d8' : '#efebe4', 3) + houses.join('');
};

const range = (from: number, count: number) => Array.from({length: count}, (_, index) => from + index);

/** One tile of a made-up town that covers the whole world. */
export const drawTile = (zoom: number, x: number, y: number) => {
  const size = TILE * 2 ** (BASE_ZOOM - zoom);
  const [left, top] = [x * size, y * size];
  // The blocks around the tile count too: their avenues and names reach into it.
  const count = Math.ceil(size / BLOCK) + 3;
  const columns = range(Math.floor(left / BLOCK) - 1, count);
  const rows = range(Math.floor(top / BLOCK) - 1, count);
  const xOf = (column: number) => column * BLOCK - left;
  const yOf = (row: number) => row * BLOCK - top;
  const isAvenue = (line: number) => line % AVENUE_EVERY === 0;
  const isClose = zoom >= BASE_ZOOM - 1;

  const blocks = columns.flatMap(column =>
    rows.map(row => `<g transform="translate(${xOf(column)} ${yOf(row)})">${drawBlock(column, row, isClose)}</g>`),
  );
  const avenues = [
    ...columns.filter(isAvenue).map(column => `M${xOf(column)} 0v${size}`),
    ...rows.filter(isAvenue).map(row => `M0 ${yOf(row)}h${size}`),
  ].join('');
  const name = (column: number, row: number, line: number, angle: number) =>
    `<text transform="translate(${xOf(column)} ${yOf(row)}) rotate(${angle})" y="3.5">${NAMES[line % NAMES.length]}</text>`;
  const isMidway = (line: number) => line % AVENUE_EVERY === AVENUE_EVERY / 2;
  const names = (isClose ? columns : []).flatMap(column =>
    rows.map(row => {
      if (isAvenue(row) && isMidway(column)) return name(column, row, row, 0);
      return isAvenue(column) && isMidway(row) ? name(column, row, column, -90) : '';
    }),
  );

  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}" viewBox="0 0 ${size} ${size}">`,
    rect([-1, -1, size + 2, size + 2], '#fff'),
    ...blocks,
    `<path d="${avenues}" stroke="#ecd29a" stroke-width="14"/><path d="${avenues}" stroke="#fdeec4" stroke-width="12"/>`,
    `<g font-family="sans-serif" font-size="10" fill="#67615c" text-anchor="middle">${names.join('')}</g></svg>`,
  ].join('');
};
