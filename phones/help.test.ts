import {openApp} from '../test/phone/app';

it('answers a question within three presses, or by a search', async () => {
  const {signIn, press, seeText, type, see} = await openApp();
  await signIn();
  await press('Perfil', 'tab');
  await press('Ayuda');
  await press('Pedidos');
  await press('¿Dónde está mi pedido?');
  await seeText(/ves cada paso de tu pizza/);

  await type('Buscar...', 'cupón');
  await press(/¿Dónde escribo mi cupón\?/);
  await see('heading', 'Pagos');
  await seeText(/Cada pedido admite un solo código/);
});
