import {openApp} from './app';

it.each([
  ['cl', 'Ingresar'],
  ['pt', 'Entrar'],
] as const)('opens on the menu, with a way to sign in, in %s', async (country, signIn) => {
  const {page} = await openApp({country});

  // A press needs the splash gone.
  await page.getByRole('tab', {name: signIn}).click();

  await page.getByRole('tab', {name: signIn}).waitFor({state: 'hidden'});
});
