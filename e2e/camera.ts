import type {Page} from 'playwright-core';

/** The QR code of "PIZZA10". */
const COUPON_QR = [
  '####### ##    #######',
  '#     #  #  # #     #',
  '# ### #   # # # ### #',
  '# ### # # ### # ### #',
  '# ### #  ##   # ### #',
  '#     #  ## # #     #',
  '####### # # # #######',
  '         #           ',
  '  # ### #  # #   #  #',
  '#  # # # ## ###   # #',
  '   ## # #     # # ###',
  '## # #     ###   ## #',
  '# ### # #  # ## #####',
  '        # ######   # ',
  '#######  ## ## #  ## ',
  '#     # ## #   ##   #',
  '# ### # ## ##  # #  #',
  '# ### #   # ## # # # ',
  '# ### # # #   # # # #',
  '#     #   ## # #  ###',
  '#######   #  ## # # #',
];

/** Gives the page a camera that films a blank sheet, until `showCoupon` holds a QR code in front of it. */
export const attachCamera = async (page: Page) => {
  await page.context().grantPermissions(['camera']);
  const camera = await page.evaluateHandle(() => {
    const canvas = Object.assign(document.createElement('canvas'), {width: 480, height: 640});
    const context = canvas.getContext('2d')!;
    const state = {rows: [] as string[], streams: [] as MediaStream[]};
    setInterval(() => {
      context.fillStyle = 'silver';
      context.fillRect(0, 0, canvas.width, canvas.height);
      context.fillStyle = 'black';
      state.rows.forEach((row, y) =>
        [...row.matchAll(/#/g)].forEach(({index: x}) => context.fillRect(156 + x * 8, 236 + y * 8, 8, 8)),
      );
    }, 50);
    navigator.mediaDevices.getUserMedia = async () => {
      state.streams.push(canvas.captureStream());
      return state.streams.at(-1)!;
    };
    return state;
  });

  return {
    showCoupon: () => camera.evaluate((state, rows) => void (state.rows = rows), COUPON_QR),
    isOn: () => camera.evaluate(({streams}) => streams.some(stream => stream.active)),
  };
};
