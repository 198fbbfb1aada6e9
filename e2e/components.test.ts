import type {Locator} from 'playwright-core';

import {openApp} from './app';
import {openExample} from './example';

const boxOf = async (element: Locator) => {
  const box = await element.boundingBox();
  if (!box) throw new Error('The element is not visible.');
  return {...box, centre: box.x + box.width / 2};
};

it('can be hit beside a button that looks smaller than a finger', async () => {
  const {page, example} = await openExample('Prices', 'Counting');
  const {centre, y, height} = await boxOf(example.getByRole('button', {name: 'Cargar'}));
  expect(height).toBeLessThan(44);

  await page.mouse.click(centre, y - (44 - height) / 2 + 1);

  await example.getByRole('button', {name: 'Listo'}).waitFor();
});

it('counts to a new price, and can be pressed by keyboard', async () => {
  const {page, example} = await openExample('Prices', 'Counting');
  const confirm = example.getByRole('button', {name: 'Agregar'});

  await example.getByRole('button', {name: 'Más caro'}).press('Enter');
  await confirm.getByText('$ 20.400').waitFor();

  await confirm.focus();
  await page.keyboard.press('Enter');
  await example.getByText('Pulsado 1').waitFor();
});

it('presses a text by keyboard, too', async () => {
  const {example} = await openExample('Texts', 'Pressed');

  await example.getByRole('button').press('Enter');
  await example.getByRole('button').press('Space');

  await example.getByRole('button', {name: 'Pulsado 2'}).waitFor();
});

it('renders texts in the brand fonts', async () => {
  const {page} = await openExample('Texts', 'Text scale');
  const faces = () => page.evaluate(() => [...document.fonts].filter(({status}) => status === 'loaded').length);

  await expect(page.evaluate(() => document.fonts.ready.then(() => true))).resolves.toBe(true);
  expect(await faces()).toBeGreaterThanOrEqual(3);
});

it('keeps every page within a narrow phone', async () => {
  const {page} = await openApp({build: 'catalogue', path: '/', width: 320});
  await page.getByRole('link').first().waitFor();
  const names = await page.getByRole('link').allTextContents();

  const tooWide: string[] = [];
  for (const name of names) {
    await page.goto(`${page.url().split('#')[0]}#${name}`);
    await page.getByRole('link', {name: `‹ ${name}`}).waitFor();
    const examples = await page
      .getByRole('region')
      .evaluateAll(all =>
        all.filter(({scrollWidth, clientWidth}) => scrollWidth > clientWidth).map(example => example.ariaLabel),
      );
    tooWide.push(...examples.map(example => `${name}: ${example}`));
  }

  expect(tooWide).toEqual([]);
});
