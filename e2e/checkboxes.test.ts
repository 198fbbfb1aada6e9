import {openExample} from './example';

const openList = async (name: string) => {
  const {page, example} = await openExample('Checkboxes', name);
  return {page, example, tooltip: page.getByRole('dialog')};
};

it('says after a long press where an ingredient goes, and how much of it', async () => {
  const {page, example, tooltip} = await openList('Several, with sides');
  const olive = example.getByRole('checkbox', {name: 'Aceituna'});

  await olive.hover();
  await page.mouse.down();
  await tooltip.waitFor();
  await page.mouse.up();
  await tooltip.getByRole('radio', {name: 'Mitad 1'}).click();
  await tooltip.getByRole('checkbox', {name: 'x2'}).click();
  await example.getByText('Aceituna left x2').waitFor();

  // The panel is above its box, within the window.
  const panel = (await tooltip.getByRole('checkbox', {name: 'x2'}).boundingBox())!;
  expect(panel.x + panel.width).toBeLessThan(310);
  expect(panel.y + panel.height).toBeLessThan((await olive.boundingBox())!.y);

  await page.mouse.click(160, 600);
  await tooltip.waitFor({state: 'detached'});
  await olive.click();
  await example.getByText('Nada').waitFor();
});

it('offers only the half that the list is for, and works by mouse and keyboard', async () => {
  const {page, example, tooltip} = await openList('One half');
  await example.getByRole('checkbox', {name: 'Champiñón'}).click({button: 'right'});

  await tooltip.getByRole('radio', {name: 'Mitad 2', checked: true}).waitFor();
  expect(await tooltip.getByRole('radio', {disabled: true}).count()).toBe(2);
  await tooltip.getByRole('checkbox', {name: 'x2'}).press('Space');
  await page.keyboard.press('Escape');
  await example.getByText('Champiñón right x2').waitFor();
});
