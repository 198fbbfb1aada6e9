import {COUNTRIES, type CountryCode} from '../sandbox/countries';
import {seedPlaces} from '../sandbox/seed/places';

const CENTRO = 11;

/** What the device stores of a visit that ended with a delivery address. */
export const lastVisit = (country: CountryCode = 'cl'): Record<string, string> => {
  const {id, text, latitude, longitude} = seedPlaces(country)[0]!;
  const {city} = COUNTRIES[country];
  const address = {textAddress: text, latitude, longitude, region: city, commune: city, googlePlaceId: id};
  return {
    '@Auth:address': JSON.stringify(address),
    '@Delivery:qz_store': JSON.stringify(CENTRO),
    '@Delivery:qz_delivery_type': JSON.stringify('qz_delivery'),
  };
};

/** What the device stores of a cart with these lines. */
export const storedCart = (items: {quantity: number; total: number}[]): Record<string, string> => {
  const quantity = items.reduce((sum, item) => sum + item.quantity, 0);
  const total = items.reduce((sum, item) => sum + item.total, 0);
  const prices = {items, appliedPromos: [], quantity, pointsSpent: 0, discount: 0, subtotal: total, total};
  return {'@Cart:cart': JSON.stringify({prices, updatedAt: new Date()})};
};

/** A last visit in Chile that left a medium pizza and a water in the cart, which are cheaper as a combo. */
export const lastVisitWithPizzaAndWater = (): Record<string, string> => {
  const items = [
    {menuableId: 1101, menuableType: 'PizzaVariant', name: 'Pepperoni', quantity: 1, price: 10_000, total: 10_000},
    {menuableId: 221, menuableType: 'Complement', name: 'Agua', quantity: 1, price: 2000, total: 2000},
  ];
  return {...lastVisit(), ...storedCart(items)};
};
