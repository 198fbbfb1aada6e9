/** The HTML page shows the splash, before the bundle has loaded. */
export const keepSplash = () => undefined;

export const hideSplash = () => {
  if (typeof document !== 'undefined') document.getElementById('splash')?.remove();
};
