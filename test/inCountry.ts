import {loadCountry} from '../env/load';

/** Modules that load from now on are built for the country. */
export const setBuildCountry = (country: string) => {
  for (const key of Object.keys(process.env)) if (key.startsWith('EXPO_PUBLIC_')) delete process.env[key];
  loadCountry(country);
};

/** Reloads modules as built for the country. */
export const inCountry = <Modules>(country: string, load: () => Modules): Modules => {
  setBuildCountry(country);
  let modules!: Modules;
  jest.isolateModules(() => {
    modules = load();
  });
  return modules;
};
