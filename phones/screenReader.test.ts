import {lastVisit} from '../test/lastVisit';
import {openApp, setCountry} from '../test/phone/app';
import {until} from '../test/until';

// Portugal's guests consent at the checkout.
setCountry('pt');

it('has a screen reader say what a press has changed or lacked elsewhere on the screen', async () => {
  const {press, pressWhenReady} = await openApp({stored: lastVisit('pt')});
  const {AccessibilityInfo} = require('react-native') as typeof import('react-native');
  const hears = (message: string | RegExp) =>
    until(() => {
      const {announceForAccessibility, announceForAccessibilityWithOptions} = jest.mocked(AccessibilityInfo);
      const calls = [announceForAccessibility.mock.lastCall, announceForAccessibilityWithOptions.mock.lastCall];
      return calls.some(call => call?.[0].match(message));
    });

  await press('Pizzas', 'tab');
  await pressWhenReady(/^Pepperoni, /);
  await pressWhenReady('Somar uma unidade');
  await hears('2');

  await pressWhenReady(/^Adicionar\b/);
  await pressWhenReady('Carrinho: 2');
  await pressWhenReady(/^Continue com o pagamento/);
  await pressWhenReady(/método de pagamento$/);
  await pressWhenReady('Dinheiro');
  await pressWhenReady(/^Confirmar Pedido/);
  await hears(/^Aceito a Política de Privacidade .*: Este campo/);
});
