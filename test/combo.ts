import type {Control} from './control';

const step = (id: number, name: string, choices: [menuableId: number, delta: number][]) => ({
  id,
  name,
  optional_step: false,
  choices: choices.map(([menuable_id, delta], index) => ({id: id * 100 + index, menuable_id, delta})),
});

/**
 * Makes "Combo Duo", at 11 units, a pizza, a side and a drink. The family size and the beer cost extra. The wings come
 * with a sauce, except in Chile, where they come in two sizes.
 */
export const givenCombo = (control: Control, country: 'cl' | 'gt') => {
  const unit = country === 'cl' ? 1000 : 1;
  const wings: [number, number][] =
    country === 'cl'
      ? [
          [2111, 0],
          [2112, 2 * unit],
        ]
      : [[211, 2 * unit]];
  return control.change('offers', 501, {
    groups: [
      step(5011, 'Elige tu pizza', [
        [1101, 0],
        [1103, 3 * unit],
        [1201, 0],
      ]),
      step(5012, 'Elige tu acompañamiento', [[210, 0], ...wings]),
      step(5013, 'Elige tu bebida', [
        [221, 0],
        [222, unit],
      ]),
    ],
  });
};
