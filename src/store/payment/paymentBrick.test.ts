/*
 * Puts quotes and a closing script tag in the bin, then parses the page's `campaignBin` literal
 * back to compare.
 */
import {getPaymentBrickHTML} from './paymentBrick';

it("keeps a coupon's code from breaking out of the page's script", () => {
  const bin = '"\'</script><script>alert(1)//\\';
  const html = getPaymentBrickHTML(9990, `45 09${bin}`);

  expect(html).not.toContain('<script>alert');
  expect(JSON.parse(/campaignBin = (.*);/.exec(html)?.[1] ?? '')).toBe(`4509${bin}`);
});
