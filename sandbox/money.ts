import type {CountryValues} from './countries';

export const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** Rounds to the currency's smallest coin. `toPrecision` keeps 1.005 from being read as 1.00499… */
export const round = ({decimals}: CountryValues, amount: number) =>
  Math.round(Number((amount * 10 ** decimals).toPrecision(12))) / 10 ** decimals;

export const percentOf = (values: CountryValues, percent: number, amount: number) =>
  round(values, (amount * percent) / 100);
