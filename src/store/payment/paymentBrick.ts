/*
 * Builds the HTML of a page that loads the Mercado Pago SDK, mounts its payment brick and posts
 * the submitted form data to the React Native WebView as JSON. With a campaign bin, `onReady`
 * disables the submit button and looks up the accepted prefixes, while `onBinChange` records the
 * typed card; `checkCard` enables the button only once both are known and match. A failed lookup
 * leaves an empty prefix list, so a typed card is then refused. After a submit with a token the
 * promise never settles, and without one it rejects. The amount loses its decimals: 9990.9 becomes
 * 9990.
 */
import {buildValue} from '@/config/build';
import {strings as home} from '@/config/texts/home';

/**
 * Doubles as a switch: a non-empty value changes both the origin and the script path below.
 */
const SANDBOX_URL = buildValue('PAYMENT_BRICK_URL');

/** The origin that the card page runs under, and that serves the SDK. */
export const PAYMENT_BRICK_BASE_URL = SANDBOX_URL || 'https://sdk.mercadopago.com';

/**
 * The slash is added here, so an override must not end in one.
 */
const SDK_URL = `${PAYMENT_BRICK_BASE_URL}/${SANDBOX_URL ? 'v2.js' : 'js/v2'}`;

/**
 * Shown when the prefixes and the typed card are both known but none match: with prefixes
 * `['4509']`, a card starting 450995 keeps it hidden and 503175 shows it. It is set through
 * `textContent`, so markup in it would appear as plain text.
 */
const CARD_NOT_ELIGIBLE =
  'Lo sentimos, tu tarjeta no aplica para esta promoción. Verifica que los datos estén correctos e intenta nuevamente.';

/** A string literal that can end neither itself nor the script element around it. */
const toLiteral = (value: string) => JSON.stringify(value).replace(/</g, '\\u003c');

/**
 * Mercado Pago's card form, which posts its data to the app when it is submitted. With a `bin`, the card prefix of a
 * bank's campaign, it accepts only that campaign's cards.
 */
export const getPaymentBrickHTML = (amount: number, bin = ''): string => `<!doctype html>
<html lang="es">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<title>Mercado Pago</title>
<style>#notEligible, #notLoaded {margin: 0 0 12px; color: #d0263a; font: 13px/1.4 sans-serif}</style>
<script src="${SDK_URL}"></script>
</head>
<body>
<div id="paymentBrick"></div>
<p id="notLoaded" role="alert" hidden>${home.TIMEOUT_CARD_ERROR()}</p>
<script>document.getElementById('notLoaded').hidden = 'MercadoPago' in window;</script>
<script>
const campaignBin = ${toLiteral(bin.replace(/\s/g, ''))};
const client = new MercadoPago(${toLiteral(buildValue('MERCADO_PAGO_PUBLIC_KEY'))}, {locale: 'es-CL'});
let validPrefixes = null;
let cardBin = '';

const message = document.createElement('p');
message.id = 'notEligible';
message.setAttribute('role', 'alert');
message.textContent = ${toLiteral(CARD_NOT_ELIGIBLE)};

// The card may be typed before the lookup responds, so both call this.
const checkCard = () => {
  const button = document.querySelector('#paymentBrick button[type="submit"]');
  if (!button) return;
  const isKnown = Boolean(validPrefixes && cardBin);
  const isValid = isKnown && validPrefixes.some(prefix => cardBin.startsWith(prefix));
  button.disabled = !isValid;
  message.hidden = !isKnown || isValid;
  if (!message.isConnected) button.parentElement.parentElement.prepend(message);
};

const onReady = async () => {
  if (!campaignBin) return;
  checkCard();
  try {
    const {results} = await client.getPaymentMethods({bin: campaignBin});
    validPrefixes = (results[0] && results[0].bins) || [];
  } catch (error) {
    console.error(error);
    validPrefixes = [];
  }
  checkCard();
};

const onBinChange = typedBin => {
  if (!campaignBin || !typedBin) return;
  cardBin = String(typedBin);
  checkCard();
};

// The form waits until the app closes the page or, after a refusal, opens it afresh.
const onSubmit = ({formData}) => {
  window.ReactNativeWebView.postMessage(JSON.stringify(formData || {}));
  return formData && formData.token ? new Promise(() => {}) : Promise.reject();
};

const onError = error => console.error(error);

client
  .bricks()
  .create('payment', 'paymentBrick', {
    initialization: {amount: ${Math.trunc(amount)}},
    customization: {
      paymentMethods: {creditCard: 'all', debitCard: 'all', mercadoPago: 'all', maxInstallments: 1},
      visual: {hideFormTitle: true, style: {theme: 'default'}},
    },
    callbacks: {onReady, onBinChange, onSubmit, onError},
  })
  .then(brick => (window.paymentBrickController = brick), onError);
</script>
</body>
</html>`;
