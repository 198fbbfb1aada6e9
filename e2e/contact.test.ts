import type {Page} from 'playwright-core';

import {lastVisit} from '../test/lastVisit';
import {until} from '../test/until';

import {openApp, sandboxOf} from './app';
import {button, field, radio} from './elements';
import {rememberGuest} from './memory';

const MESSAGE = 'La pizza llegó fría y sin queso.';

/** An uncompressed image. */
const bitmap = (name: string, side: number) => {
  const buffer = Buffer.alloc(54 + side * side * 3, 0x99);
  buffer.fill(0, 0, 54).write('BM');
  buffer.writeUInt32LE(54, 10);
  buffer.writeUInt32LE(40, 14);
  buffer.writeUInt32LE(side, 18);
  buffer.writeUInt32LE(side, 22);
  buffer.writeUInt16LE(1, 26);
  buffer.writeUInt16LE(24, 28);
  return {name, mimeType: 'image/bmp', buffer};
};

const attach = async (page: Page, photo: ReturnType<typeof bitmap>) => {
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Agregar imagen').click();
  await (await chooser).setFiles(photo);
};

const openForm = async () => {
  const {origin} = await sandboxOf('cl');
  const storage = {...lastVisit(), ...(await rememberGuest(origin, 'cl'))};
  const opened = await openApp({width: 320, height: 640, storage});
  const {page, control} = opened;
  await page.getByRole('tab', {name: 'Perfil'}).click();
  await button(page, 'Contacto').click();
  await field(page, 'Email').fill('gus@sandbox.test');
  await field(page, 'Teléfono').fill('911112222');
  await field(page, 'Descripción').fill(MESSAGE);

  const readTickets = async () => {
    const calls = await control.received({path: '/requests.json'});
    return calls.map(({body}) => (body as {request: {comment: {uploads: string[]}; custom_fields: unknown[]}}).request);
  };
  return {...opened, readTickets};
};

it('sends a complaint about a store with its photos, and keeps everything when that fails', async () => {
  const {page, control, readTickets} = await openForm();
  await button(page, 'Motivo de contacto (CF)').click();
  await button(page, 'Tengo un reclamo').click();

  await button(page, 'Seleccione una tienda').click();
  await radio(page, /Centro/).waitFor();
  await button(page, 'Borrar').click();
  expect(await button(page, 'Confirmar').isDisabled()).toBe(true);
  await field(page, 'Dirección').fill('Norte');
  await button(page, /^Avenida Norte 100/).click();
  await radio(page, /^1\. Norte/).click();
  await button(page, 'Confirmar').click();

  await attach(page, bitmap('pizza.bmp', 10));
  await page.getByText('pizza.bmp').waitFor();
  // The help desk refuses more than 5 MB.
  await control.force({service: 'help', path: '/uploads.json', delay_ms: 500});
  await attach(page, bitmap('boleta.bmp', 1400));
  await control.force({service: 'desk', status: 503});
  await button(page, 'Enviar').click();
  await page.getByRole('dialog').getByRole('button').click();

  expect(await field(page, 'Descripción').inputValue()).toBe(MESSAGE);
  await button(page, 'Motivo de contacto (CF) Tengo un reclamo').waitFor();
  await button(page, 'Seleccione una tienda Norte').waitFor();
  await page.getByText('boleta.jpg').waitFor();
  await button(page, 'Enviar').dblclick();
  await button(page, 'Enviar').waitFor({state: 'detached'});

  const [failed, ticket, ...others] = await readTickets();
  expect(others).toEqual([]);
  expect(ticket).toEqual(failed);
  expect(new Set(ticket!.comment.uploads).size).toBe(2);
  expect(ticket!.custom_fields).toEqual(
    expect.arrayContaining([
      {id: 114098725674, value: '+56911112222'},
      {id: 360007435214, value: 'store_12'},
      {id: 360006507473, value: 'tengo_un_reclamo'},
    ]),
  );
});

it('still sends the photos of a customer who leaves before they are uploaded', async () => {
  const {page, control, readTickets} = await openForm();
  await control.force({service: 'help', path: '/uploads.json', delay_ms: 1500});
  await attach(page, bitmap('pizza.bmp', 10));
  await button(page, 'Enviar').click();
  await page.goBack();
  await button(page, 'Contacto').click();
  await field(page, 'Email').fill('otra@sandbox.test');

  await until(async () => (await readTickets()).length);
  const [ticket] = await readTickets();
  expect(ticket!.comment.uploads).toHaveLength(1);
  await page.waitForLoadState('networkidle');
  expect(await field(page, 'Email').inputValue()).toBe('otra@sandbox.test');
  expect(await page.getByText('pizza.bmp').count()).toBe(0);
});

it('arrives without a photo whose upload has stalled, and the customer learns which one', async () => {
  const {page, control, readTickets} = await openForm();
  await attach(page, bitmap('pizza.bmp', 10));
  await page.getByText('pizza.bmp').waitFor();
  await control.force({service: 'help', path: '/uploads.json', delay_ms: 60_000});
  await attach(page, bitmap('boleta.bmp', 10));
  await page.clock.install();
  await button(page, 'Enviar').click();
  await until(() => button(page, 'Enviar').isDisabled());
  await page.clock.fastForward('00:30');

  await page
    .getByRole('dialog')
    .getByText(/no pudimos adjuntar todo\. Falta: boleta\.bmp/)
    .waitFor();
  const [ticket] = await readTickets();
  expect(ticket!.comment.uploads).toHaveLength(1);
});
