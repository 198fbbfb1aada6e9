import {lastVisit} from '../test/lastVisit';
import {openApp, setCountry} from '../test/phone/app';
import {until} from '../test/until';

// Portugal's guests consent at the checkout.
setCountry('pt');

it('has a screen reader say where a press has led, and what it has changed or lacked elsewhere', async () => {
  const {press, pressWhenReady} = await openApp({stored: lastVisit('pt')});
  const {AccessibilityInfo} = require('react-native') as typeof import('react-native');
  const hears = (message: string | RegExp) =>
    until(() => {
      const {announceForAccessibility, announceForAccessibilityWithOptions} = jest.mocked(AccessibilityInfo);
      const calls = [announceForAccessibility.mock.lastCall, announceForAccessibilityWithOptions.mock.lastCall];
      return calls.some(call => call?.[0].match(message));
    });

  await press('Entrar', 'tab');
  await hears('Entrar');
  await pressWhenReady('Fechar');
  await hears('Inicio');

  await press('Pizzas', 'tab');
  await pressWhenReady(/^Pepperoni, /);
  await hears('Pepperoni');
  await pressWhenReady('Somar uma unidade');
  await hears('2');

  await pressWhenReady(/^Adicionar\b/);
  await hears('Inicio');
  await pressWhenReady('Carrinho: 2');
  await hears('O meu carrinho');
  await pressWhenReady(/^Continue com o pagamento/);
  await pressWhenReady(/método de pagamento$/);
  await hears('Meios de Pagamento');
  await pressWhenReady('Dinheiro');
  await hears('Pedido');
  await pressWhenReady(/^Confirmar Pedido/);
  await hears(/^Aceito a Política de Privacidade .*: Este campo/);
});
