import {COUNTRIES, type CountryCode, type Position} from '../countries';

interface SeededPlace {
  id: string;
  street: string;
  number?: string;
  /** Degrees north and east of the country's centre. */
  offset: [number, number];
}

const PLACES: SeededPlace[] = [
  {id: 'p1', street: 'Central', number: '742', offset: [0.005, 0.003]},
  {id: 'p2', street: 'Norte', number: '100', offset: [0.083, 0]},
  {id: 'p3', street: 'Sur', number: '200', offset: [-0.077, 0]},
  {id: 'p4', street: 'Oriente', number: '300', offset: [0.003, 0.08]},
  {id: 'p5', street: 'Poniente', number: '400', offset: [0.002, -0.083]},
  {id: 'p6', street: 'Lejana', number: '500', offset: [1, 1]},
  {id: 'p7', street: 'Sin Número', offset: [0.004, 0.006]},
];

const STREET_KIND: Record<CountryCode, string> = {
  cl: 'Avenida',
  es: 'Calle',
  pt: 'Rua',
  pa: 'Calle',
  cr: 'Avenida',
  gt: 'Calle',
};

export interface Place extends Position {
  id: string;
  text: string;
  street: string;
  number?: string;
}

const round = (degrees: number) => Math.round(degrees * 1e6) / 1e6;

export const positionAt = (code: CountryCode, [north, east]: [number, number]): Position => {
  const {latitude, longitude} = COUNTRIES[code].centre;
  return {latitude: round(latitude + north), longitude: round(longitude + east)};
};

/** Spain writes the number after a comma and the postcode before the city. */
export const addressText = (code: CountryCode, street: string, number?: string) => {
  const {city, name} = COUNTRIES[code];
  return code === 'es'
    ? [street, number, `28013 ${city}`, name].filter(Boolean).join(', ')
    : [[street, number].filter(Boolean).join(' '), city, name].join(', ');
};

export const seedPlaces = (code: CountryCode): Place[] =>
  PLACES.map(({id, street: name, number, offset}) => {
    const street = `${STREET_KIND[code]} ${name}`;
    return {id, street, number, text: addressText(code, street, number), ...positionAt(code, offset)};
  });
