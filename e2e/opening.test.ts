import {openApp} from './app';

it.each(['cl', 'pt'] as const)('shows something when the app opens in %s', async country => {
  const {page} = await openApp({country});

  await page.getByText(/\w/).first().waitFor();
});
