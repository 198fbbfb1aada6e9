import type {Control} from './control';

const step = (id: number, name: string, choices: [menuableId: number, delta: number][]) => ({
  id,
  name,
  optional_step: false,
  choices: choices.map(([menuable_id, delta], index) => ({id: id * 100 + index, menuable_id, delta})),
});

/** Makes Chile's "Combo Duo", at $ 11.000, a pizza, a side with a sauce and a drink. */
export const givenCombo = async (control: Control) => {
  await control.change('products', 212, {side_category: 'sauce'});
  await control.change('offers', 501, {
    groups: [
      step(5011, 'Elige tu pizza', [[1101, 0], [1103, 3000], [1201, 0]]),
      step(5012, 'Elige tu acompañamiento', [[210, 0], [212, 500]]),
      step(5013, 'Elige tu bebida', [[221, 0], [222, 1000]]),
    ],
  });
};
