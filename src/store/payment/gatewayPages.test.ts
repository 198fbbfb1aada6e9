import {getGatewayPage, isFirebaseDynamicLink, onlinePaymentUrl} from './gatewayPages';

it.each([
  ['webpay', 'https://shop.test/accept?token=a%2Bb', true, 'a+b'],
  ['webpay', 'https://shop.test/accept?token_ws=a', true, undefined],
  ['powertranz45', 'https://shop.test/cancel', false, undefined],
  ['sodexo', 'https://shop.test/accept?referenceId=1&orderId=2', true, undefined],
  ['sodexo', 'https://shop.test/accept?referenceId=&orderId=2', false, undefined],
  ['ingenico7', 'https://shop.test/accept#done', true, undefined],
  ['ingenico', 'https://shop.test/exception?next=/accept', false, undefined],
  ['mercado_pago', {token: 'a'}, true, {token: 'a'}],
  ['mercado_pago', {token: ''}, false, {token: ''}],
])('reads the result of %s, %j', (method, result, isPaid, data) => {
  const page = getGatewayPage(method);

  expect([page?.isSuccesfullPayment(result), page?.confirmData(result)]).toEqual([isPaid, data]);
});

it("posts the token of PayPal's approval URL", () => {
  const source = getGatewayPage('paypal')?.source?.({approveUrl: 'https://pay.test/approve?token=EC-1'});

  expect(source).toEqual({html: expect.stringContaining('name="token_ws" value="EC-1"')});
});

it('keeps the URL and the token inside their attributes', () => {
  const html = onlinePaymentUrl('https://pay.test/"><script>', '" onfocus="steal()');

  expect(html).not.toMatch(/<script|onfocus="/);
});

it("hands only the banks' own links to the system", () => {
  expect(isFirebaseDynamicLink('https://bank1.links.example/pay')).toBe(true);
  expect(isFirebaseDynamicLink('https://bank1.links.example.evil.test/pay')).toBe(false);
});
