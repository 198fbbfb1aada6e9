/** `DISABLED` dims a text that can't be used; the other two are a touchable's opacity while it is pressed. */
export const OPACITIES = {DISABLED: 0.25, DEFAULT: 0.9, MAX_OPACITY: 1} as const;
