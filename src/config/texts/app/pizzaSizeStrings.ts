const spanish = {
  individual: 'Individual',
  personal: 'Personal',
  regular: 'Regular',
  medium: 'Mediana',
  family: 'Familiar',
  extraLarge: 'XLarge',
  traditional: 'Tradicional Gruesa',
  thin: 'Delgada / Thin Crust',
  parmesan: 'Borde Crujiente',
  philadelphia: 'Borde de queso cheddar',
  stuffed: 'Borde relleno de queso',
  original: 'Original Delgada',
  cauliflower: 'Masa de Coliflor',
  parmesanBase: 'Base Parmesano',
  pepperoni: 'Borde de Pepperoni',
  brie: 'Borde de queso con brie',
};
const spain = {
  ...spanish,
  extraLarge: 'XXL',
  traditional: 'Original',
  thin: 'Fina',
  parmesan: 'Borde gratinado parmesano',
  philadelphia: 'Borde de queso philadelphia',
  stuffed: 'Borde de queso mozzarella',
  original: 'Original',
};
const guatemala = {
  ...spanish,
  regular: 'Pizza 10”',
  family: 'Grande',
  extraLarge: 'Extra Grande',
};
const costaRica = {
  ...spanish,
  regular: 'Pizza 10”',
  family: 'Grande',
};
const chile = {
  ...spanish,
  extraLarge: 'Extra grande',
  traditional: 'Tradicional',
  thin: 'Delgada',
  parmesan: 'Masa Artesana',
  stuffed: 'Borde de queso mozzarella',
  original: 'Original',
};
const portuguese = {
  individual: 'Individual',
  personal: 'Personal',
  regular: 'Regular',
  medium: 'Média',
  family: 'Familiar',
  extraLarge: 'XXL',
  traditional: 'Original',
  thin: 'Fina',
  parmesan: 'Rebordo Gratinado de Parmesão',
  philadelphia: 'Rebordo de philadelphia',
  stuffed: 'Rebordo de queijo mozzarella',
  original: 'Original',
  cauliflower: 'Massa de couve-flor',
  parmesanBase: 'Base de parmesão',
  pepperoni: 'Rebordo de Pepperoni',
  brie: 'Rebordo de quijo com brie',
};

// The menu names these two sizes and crusts in snake case, and so do the names that the back end sends in their place.
const withMenuKeys = (texts: typeof spanish) => ({
  ...texts,
  extra_large: texts.extraLarge,
  parmesan_base: texts.parmesanBase,
});

export const pizzaSizeStrings = {
  es: withMenuKeys(spain),
  cl: withMenuKeys(chile),
  cr: withMenuKeys(costaRica),
  gt: withMenuKeys(guatemala),
  pa: withMenuKeys(spanish),
  pt: withMenuKeys(portuguese),
};
