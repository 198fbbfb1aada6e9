import {openExample} from './example';
import {centreOf, swipe, untilAt} from './gestures';

const ROW = 44;

const openWheel = async () => {
  const {page, example} = await openExample('Stores', 'Now or later, with the wheel');
  await example.getByRole('radio', {name: 'Más tarde'}).click();
  const open = () => example.getByRole('button', {name: 'Elige una hora'}).click();
  await open();
  const wheel = page.getByRole('listbox', {name: 'Elige una hora'});

  /** Waits until the option is the chosen one and rests in the middle. */
  const untilOn = async (name: string) => {
    const option = wheel.getByRole('option', {name, selected: true});
    await option.waitFor();
    await untilAt(option, 'y', (await centreOf(wheel)).y - ROW / 2);
  };
  await untilOn('15:00');
  return {page, example, wheel, open, untilOn};
};

it('turns the wheel by finger, and snaps to the nearest option', async () => {
  const {page, example, wheel, untilOn} = await openWheel();

  await swipe(page, await centreOf(wheel), {y: -2.4 * ROW});
  await untilOn('17:00');
  await page.getByRole('button', {name: 'Confirmar'}).click();

  await example.getByText('Hoy, 17:00 - 17:10').waitFor();
});

it('turns the wheel by dragging, clicking and scrolling with the mouse', async () => {
  const {page, wheel, untilOn} = await openWheel();
  const {x, y} = await centreOf(wheel);

  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + 2 * ROW, {steps: 8});
  await page.mouse.up();
  await untilOn('13:00');

  await page.mouse.click(x, y + ROW);
  await untilOn('14:00');

  await page.mouse.wheel(0, 3 * ROW);
  await untilOn('17:00');
});

it('turns the wheel by keyboard, and forgets the turn on cancelling', async () => {
  const {page, open, untilOn} = await openWheel();

  await page.keyboard.press('ArrowDown');
  await untilOn('16:00');
  await page.keyboard.press('End');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowUp');
  await untilOn('22:00');

  await page.getByRole('button', {name: 'Cancelar'}).press('Enter');
  await open();
  await untilOn('15:00');
});
