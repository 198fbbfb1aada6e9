import {openApp} from './app';

/** One example of the catalogue, on a narrow phone. */
export const openExample = async (component: string, name: string) => {
  const {page} = await openApp({build: 'catalogue', path: `/#${component}`, width: 320});
  return {page, example: page.getByRole('region', {name, exact: true})};
};
