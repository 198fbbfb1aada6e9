import {strings} from '@/app/screens/Home/screens/Menu/components/CustomPizza/texts';
import {reduceDuplicates} from '@/utils/lists';
import {findVariantBySize, findVariantBySizeAndCrust, getPizzaVariantText} from '@/utils/products';

import type {Composition, PizzaOption, PizzaOptionGroups, PizzaVariant} from './types';

interface Preset {
  size?: string;
  crust?: string;
}

/** The keys of the sizes and crusts to choose from. */
interface Choices {
  sizes: readonly string[];
  crusts: readonly string[];
}

const distinct = (keys: readonly (string | undefined)[]) => reduceDuplicates(keys).filter(key => key !== undefined);

export const getSelectedVariant = (variants: readonly PizzaVariant[], size?: string, crust?: string) =>
  crust ? findVariantBySizeAndCrust(variants, size, crust) : findVariantBySize(variants, size);

export const groupVariantsBySizeAndCrust = (variants: readonly PizzaVariant[]): Choices => ({
  sizes: distinct(variants.map(({menuable}) => menuable?.size)),
  crusts: distinct(variants.map(({menuable}) => menuable?.crust)),
});

export const getAvailableVariantsFromComposition = (
  composition?: Partial<Pick<Composition, 'enabledVariants'>> | null,
): Choices => {
  const enabled = composition?.enabledVariants ?? {};
  return {sizes: Object.keys(enabled), crusts: distinct(Object.values(enabled).flat())};
};

type PresetSource = {size?: string | null; crust?: string | null} | null;

/** The size and crust to start with: those of the cart line, else the product's, else the country's. */
export const getPresetPizzaVariant = (
  settings?: {defaultPizzaVariantSize?: string; defaultPizzaVariantCrust?: string} | null,
  product?: PresetSource,
  cartItem?: PresetSource,
): Preset => {
  const fallback = {size: settings?.defaultPizzaVariantSize, crust: settings?.defaultPizzaVariantCrust};
  for (const source of [cartItem, product, fallback]) {
    if (source?.size && source.crust) return {size: source.size, crust: source.crust};
  }
  return {};
};

const toOptions = (keys: readonly string[]): PizzaOption[] =>
  keys.map((option, id) => ({id, name: getPizzaVariantText(option), option}));

const toGroups = (sizes: PizzaOption[], crusts: PizzaOption[]): PizzaOptionGroups => ({
  sizes: {title: strings.SIZE(), items: sizes},
  crusts: {title: strings.CRUST(), items: crusts},
});

export const getPizzaVariants = (sizes: readonly string[], crusts: readonly string[]): PizzaOptionGroups =>
  toGroups(toOptions(sizes), toOptions(crusts));

/** Every crust under each size that the catalogue knows; `getPizzaVariantsWithDelta` drops the pairs not sold. */
export const getEnabledVariants = (
  sizes: readonly string[],
  crusts: readonly string[],
  knownSizes: readonly string[],
): Composition['enabledVariants'] =>
  Object.fromEntries(sizes.filter(size => knownSizes.includes(size)).map(size => [size, [...crusts]]));

/** The size and crust of a new composition: the variant closest to the preset. */
export const getDefaultPizzaVariant = (
  variants: readonly PizzaVariant[],
  preset: Preset | undefined,
  sizesKeys: readonly string[],
) => {
  const {sizes, crusts} = groupVariantsBySizeAndCrust(variants);
  const groups = getPizzaVariants(sizes, crusts);
  const chosen =
    findVariantBySizeAndCrust(variants, preset?.size, preset?.crust) ??
    findVariantBySize(variants, preset?.size) ??
    variants[0];
  return {
    size: groups.sizes.items.filter(({option}) => option === chosen?.menuable?.size),
    crust: groups.crusts.items.filter(({option}) => option === chosen?.menuable?.crust),
    enabledVariants: getEnabledVariants(sizes, crusts, sizesKeys),
  };
};

type Sized = Pick<Composition, 'size' | 'crust' | 'variants'>;
type Chosen = [{option: string | undefined}];

/** The chosen size, or else that of the first variant. */
export const getSizeFromComposition = ({size, variants}: Sized): Chosen => [
  {option: size?.[0]?.option ?? variants?.[0]?.menuable?.size},
];

/** The chosen crust, or else the first one that the size comes with. */
export const getCrustFromComposition = ([size]: Chosen, {crust, variants = []}: Sized): Chosen => [
  {option: crust?.[0]?.option ?? findVariantBySize(variants, size.option)?.menuable?.crust},
];

/** The visible variants, cheapest first, each with what it costs more than the cheapest. */
export const getVariantsWithDelta = <Variant extends PizzaVariant>(
  variants: readonly Variant[] | null | undefined,
): (Variant & {delta: number})[] => {
  const visible = (variants ?? []).filter(({menuable}) => !menuable?.hidden);
  const lowest = Math.min(...visible.map(({price}) => price ?? 0));
  return visible
    .map(variant => ({...variant, delta: (variant.price ?? 0) - lowest}))
    .sort((one, other) => one.delta - other.delta);
};

type Selectable = {id?: number; option?: string};

/** Sizes and crusts are matched by key, since their ids are only positions in some list; ingredients by id. */
export const findSingleVariantSelectedIndex = (
  items?: readonly Selectable[] | null,
  selected?: readonly Selectable[] | null,
): number =>
  (items ?? []).findIndex(item =>
    selected?.some(({id, option}) => (item.option === undefined ? id === item.id : option === item.option)),
  );

/** The options that have a price, cheapest first, and in the catalogue's order where they cost the same. */
const getPricedOptions = (
  keys: readonly string[],
  order: readonly string[],
  getDelta: (key: string) => number | undefined,
): PizzaOption[] =>
  toOptions(keys)
    .flatMap(item => {
      const delta = getDelta(item.option);
      return delta === undefined ? [] : {...item, delta, disabled: false};
    })
    .sort((one, other) => one.delta - other.delta || order.indexOf(one.option) - order.indexOf(other.option));

const getDifference = ({delta}: PizzaVariant, cheapest?: PizzaVariant) =>
  typeof delta === 'number' && typeof cheapest?.delta === 'number' ? delta - cheapest.delta : 0;

const getPrice = ({delta}: PizzaVariant, cheapest?: PizzaVariant) =>
  typeof delta === 'number' && typeof cheapest?.price === 'number' ? cheapest.price + delta : 0;

interface PricedChoices extends Choices {
  /** Cheapest first. */
  variants?: readonly PizzaVariant[];
  selectedSizes?: readonly Selectable[] | null;
  /** A size shows its full price. Crusts always show a difference. */
  showPriceInsteadDelta?: boolean;
  sizesKeys: readonly string[];
  crustsKeys: readonly string[];
}

/** The sizes that are sold, and the crusts of the selected one, each with what it adds to the price. */
export const getPizzaVariantsWithDelta = ({
  sizes,
  crusts,
  variants = [],
  selectedSizes,
  showPriceInsteadDelta,
  sizesKeys,
  crustsKeys,
}: PricedChoices): PizzaOptionGroups => {
  const sizeItems = getPricedOptions(sizes, sizesKeys, key => {
    const variant = findVariantBySize(variants, key);
    return variant && (showPriceInsteadDelta ? getPrice : getDifference)(variant, variants[0]);
  });
  const size = (sizeItems[findSingleVariantSelectedIndex(sizeItems, selectedSizes)] ?? sizeItems[0])?.option;
  const crustItems = getPricedOptions(crusts, crustsKeys, key => {
    const variant = findVariantBySizeAndCrust(variants, size, key);
    return variant && getDifference(variant, findVariantBySize(variants, size));
  });
  return toGroups(sizeItems, crustItems);
};
