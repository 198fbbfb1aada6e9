import {openExample} from './example';

it('opens to the height of its content, and keeps a keyboard out while it is closed', async () => {
  const {page, example} = await openExample('Collapsibles', 'Closed');
  const height = async () => Math.round((await example.boundingBox())!.height);
  await example.getByText('Cerrado').waitFor();
  const closed = await height();

  await example.getByRole('button', {name: 'Mostrar'}).focus();
  await page.keyboard.press('Tab');
  expect(await page.evaluate(() => document.activeElement?.textContent)).not.toBe('Otro');

  await example.getByRole('button', {name: 'Mostrar'}).click();
  await example.getByText('Abierto').waitFor();
  const open = await height();
  expect(open).toBeGreaterThan(closed + 60);

  await example.getByRole('button', {name: 'Otro'}).click();
  expect(await height()).toBeGreaterThan(open);
  await example.getByRole('button', {name: 'Ocultar'}).click();
  await example.getByText('Cerrado').waitFor();
  expect(await height()).toBe(closed);
});
