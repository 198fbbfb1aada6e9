import type {Country} from '../country';
import {toRecord} from '../input';
import {percentOf, round, sum} from '../money';

import type {Offer, OfferChoice, OfferGroup, Product, Variant} from './types';

/** What a cart line names: a variant, or a product by itself. */
export interface Article {
  menuable_id: number;
  menuable_type: string;
  price: number;
  product: Product;
  variant?: Variant;
}

export interface Step extends OfferGroup {
  choices: (OfferChoice & {article: Article})[];
}

/** An offer with only the choices that the store sells. */
export interface StoreOffer extends Offer {
  groups: Step[];
}

const COPY_ID_STEP = 1_000_000;
/** The app expects one of each builder, and lists every sauce as a choice of a side. */
const NEVER_COPIED = ['byop', 'by_halves', 'sauce'];

const copyProduct = (product: Product, copy: number): Product => {
  const offset = copy * COPY_ID_STEP;
  const variants = Object.values(product.variants ?? {}).map(variant => ({...variant, id: variant.id + offset}));
  return {
    ...product,
    id: product.id + offset,
    name: `${product.name} ${copy + 1}`,
    garlic_sauce: false,
    variants: product.variants && Object.fromEntries(variants.map(variant => [variant.id, variant])),
  };
};

const multiply = (products: Product[], factor: number) => {
  const originals = products.filter(({category}) => !NEVER_COPIED.includes(category));
  const copies = Array.from({length: factor - 1}, (_, index) => originals.map(one => copyProduct(one, index + 1)));
  return [...products, ...copies.flat()];
};

/** What one store sells by one dispatch method. */
export class Menu {
  readonly storeId: number;
  readonly products: Product[];
  readonly offers: StoreOffer[];
  private readonly articles: Map<number, Article>;

  /** `place` is a query or a cart: anything with `store_id` and `dispatch_method`. */
  constructor(
    readonly country: Pick<Country, 'code' | 'values' | 'state' | 'options'>,
    place: unknown,
  ) {
    const {store_id: storeId, dispatch_method: method} = toRecord(place);
    const {state, options} = country;
    this.storeId = Number(storeId);
    const isSold = ({not_in_stores: stores}: Product | Offer) => !stores.includes(this.storeId);

    this.products = multiply(Object.values(state.products).filter(isSold), options.menu_factor);
    const articles = this.products.flatMap(product => [this.articleOf(product), ...this.variantsOf(product)]);
    this.articles = new Map(articles.map(article => [article.menuable_id, article]));
    this.offers = Object.values(state.offers)
      .filter(offer => isSold(offer) && (!method || !offer.dispatch_method || offer.dispatch_method === method))
      .flatMap(offer => this.withSoldChoices(offer) ?? []);
  }

  /** Products and variants never share an id, so the id is enough. */
  find(menuableId: unknown) {
    return this.articles.get(Number(menuableId));
  }

  findOffer(id: unknown) {
    return this.offers.find(offer => offer.id === Number(id));
  }

  variantsOf(product: Product) {
    return Object.values(product.variants ?? {}).map(variant => this.articleOf(product, variant));
  }

  minPrice({price, discount, groups}: StoreOffer) {
    const {values} = this.country;
    const cheapest = groups
      .filter(group => !group.optional_step)
      .map(({choices}) => Math.min(...choices.map(({article, delta}) => (price === null ? article.price : delta))));
    const amount = sum(cheapest);
    return round(values, price === null ? amount - percentOf(values, discount, amount) : price + amount);
  }

  private articleOf(product: Product, variant?: Variant): Article {
    return {
      menuable_id: (variant ?? product).id,
      menuable_type: variant ? `${product.type}Variant` : product.type,
      price: round(this.country.values, product.price + (variant?.surcharge ?? 0)),
      product,
      variant,
    };
  }

  /** An offer that can't be completed in this store is not offered there. */
  private withSoldChoices(offer: Offer): StoreOffer | undefined {
    const groups = offer.groups.map(group => ({
      ...group,
      choices: group.choices.flatMap(choice => {
        const article = this.find(choice.menuable_id);
        return article ? {...choice, article} : [];
      }),
    }));
    if (groups.some(({choices, optional_step: isOptional}) => !choices.length && !isOptional)) return undefined;
    return {...offer, groups: groups.filter(({choices}) => choices.length)};
  }
}
