/** Runs the callback once the next frame has been painted. */
export const afterPaint = (callback: () => void): void => {
  requestAnimationFrame(() => setTimeout(callback));
};

/**
 * Starts a request, but lets a browser paint the click that it is handling first: `fetch` takes milliseconds of the main
 * thread there. Phones have no such event, and start the request at once.
 */
export const afterPress = <Response>(request: () => Promise<Response>): Promise<Response> =>
  globalThis.event?.type === 'click' ? new Promise<void>(afterPaint).then(request) : request();
