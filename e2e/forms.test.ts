import {openExample} from './example';

it('can be filled in by keyboard alone, and says what is wrong', async () => {
  const {page, example} = await openExample('Forms', 'A form');
  const keys = page.keyboard;
  const field = (name: string) => example.getByRole('textbox', {name, exact: true});

  await field('Nombre').focus();
  await keys.type(' Ana ');
  await keys.press('Enter');
  await keys.type('ana@');
  await keys.press('Tab');
  await keys.press('Control+A');
  await keys.type('56912345678');
  await keys.press('Tab');
  expect(await field('Nombre').inputValue()).toBe('Ana');
  expect(await field('Teléfono').inputValue()).toBe('+56912345678');

  // The birth date's picker, which gives the focus back.
  await keys.press('Enter');
  await page.locator('input[type=date]').fill('1987-11-05');
  await keys.press('Enter');
  await example.getByRole('button', {name: /^Fecha de nacimiento .*05\/11\/1987$/}).waitFor();
  await keys.press('Tab');
  await keys.type('aB 3!aB3!');
  await keys.press('Enter');

  await example.getByText('El email es inválido').waitFor();
  const description = await field('Email').evaluate(
    input => document.getElementById(input.getAttribute('aria-describedby') ?? '')?.textContent,
  );
  expect(description).toBe('El email es inválido');

  await field('Email').fill('ana@example.com');
  await example.getByRole('switch', {name: /Privacidad/}).press('Space');
  await example.getByRole('button', {name: 'Crear cuenta'}).press('Enter');

  const sent = await example.getByText('{"name"').textContent();
  expect(JSON.parse(sent ?? '')).toMatchObject({
    name: 'Ana',
    email: 'ana@example.com',
    phone: '+56912345678',
    birthdate: '05/11/1987',
    password: 'aB3!aB3!',
    privacyPolicies: true,
  });
});

it('opens a dropdown that works by keyboard, and closes on a press outside it', async () => {
  const {page, example} = await openExample('Choices', 'CustomDropdown');
  const field = example.getByRole('button').first();

  await field.press('Enter');
  await page.getByRole('button', {name: 'Pepperoni'}).waitFor();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByRole('dialog').waitFor({state: 'detached'});
  expect(await field.textContent()).toBe('Pepperoni');

  await field.click();
  await page.getByRole('button', {name: 'Hawaiana'}).waitFor();
  await page.mouse.click(160, 20);
  await page.getByRole('button', {name: 'Hawaiana'}).waitFor({state: 'detached'});
});
