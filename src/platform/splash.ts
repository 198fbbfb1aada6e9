/** The page itself draws the splash, before any script has arrived. */
export const keepSplash = () => undefined;

export const hideSplash = () => {
  if (typeof document !== 'undefined') document.getElementById('splash')?.remove();
};
