import {loadCountry} from '../env/load';

/** Reloads modules as built for the country. */
export const inCountry = <Modules>(country: string, load: () => Modules): Modules => {
  for (const key of Object.keys(process.env)) if (key.startsWith('EXPO_PUBLIC_')) delete process.env[key];
  loadCountry(country);
  let modules!: Modules;
  jest.isolateModules(() => {
    modules = load();
  });
  return modules;
};
