import {TEST_CARD} from './cards';

/**
 * Stands in for Mercado Pago's browser SDK, with only what the app's card page calls. Every BIN is valid for itself,
 * and a card's token ends in the card's last four digits.
 */
export const BRICK_SCRIPT = `
window.MercadoPago = class {
  async getPaymentMethods({bin}) {
    return {results: [{id: 'visa', bins: [String(bin)]}]};
  }

  bricks() {
    return {create: async (kind, containerId, {initialization, callbacks}) => {
      const container = document.getElementById(containerId);
      container.innerHTML = \`<form style="display: grid; gap: 1rem; padding: 1rem; font: 1rem sans-serif">
        <input id="number" inputmode="numeric" aria-label="Número de tarjeta" placeholder="${TEST_CARD}"
          style="min-width: 0; padding: 1rem; font: inherit">
        <div><div>
          <button id="pay" type="submit" style="width: 100%; padding: 1rem; font: inherit">Pagar</button>
        </div></div>
        <p role="status"></p>
      </form>\`;
      const [form, input, status] = ['form', 'input', '[role=status]'].map(name => container.querySelector(name));
      const readDigits = () => (input.value || input.placeholder).replace(/\\D/g, '');

      let bin = '';
      input.addEventListener('input', () => {
        const typed = input.value && readDigits().length >= 8 ? readDigits().slice(0, 8) : '';
        if (typed === bin) return;
        bin = typed;
        callbacks.onBinChange?.(bin);
      });

      form.addEventListener('submit', async event => {
        event.preventDefault();
        const formData = {
          token: 'card-' + Date.now() + '-' + readDigits().slice(-4),
          payment_method_id: 'visa',
          transaction_amount: initialization.amount,
          installments: 1,
        };
        status.textContent = 'Procesando…';
        try {
          await callbacks.onSubmit({selectedPaymentMethod: 'credit_card', formData});
          status.textContent = '';
        } catch {
          status.textContent = 'No pudimos procesar el pago.';
        }
      });

      setTimeout(() => callbacks.onReady?.());
      return {unmount: () => container.replaceChildren()};
    }};
  }
};
`;
