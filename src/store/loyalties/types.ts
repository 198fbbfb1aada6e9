import type {SnakeKeys} from '@/utils/keys';

import type {MenuableType, MenuItem, Picture} from '../menu/types';

/** A product that can be bought with points. */
export interface Loyalty {
  id: number;
  name?: string;
  category: string;
  menuableId: number;
  menuableType: MenuableType;
  points: number;
  description?: string;
  productName?: string;
  productDescription?: string;
  /** The variant's name. */
  dropdownText?: string | null;
  crust?: string;
  size?: string;
  pictures?: Picture[];
}

export interface LoyaltyBenefit {
  name: string;
  description?: string | null;
  category: string;
  /** Percent; 100 is free. */
  discount?: number;
  compId?: number;
  products?: {id: number; name?: string}[];
  pizzaSize?: string;
  anniversary?: boolean;
  birthdate?: boolean;
  enabledToday?: boolean;
  minAmount?: number;
  freeDeliveryDays?: string[];
}

export interface LoyaltyLevel {
  id: number;
  name: string;
  description: string;
  /** 0 for a guest, then bronze, silver and gold. */
  level: number;
  /** The experience points at which it begins. */
  minPoints: number;
  loyaltyBenefits: LoyaltyBenefit[];
}

export type RawLoyalty = SnakeKeys<Loyalty>;
export type RawLoyaltyLevel = SnakeKeys<LoyaltyLevel>;

/** Where the customer stands in the programme. */
export interface UserLevel {
  /** Experience points. */
  levelPoints: number;
  /** Both levels are empty until the levels have loaded. */
  currentLevel: Partial<LoyaltyLevel>;
  nextLevel: Partial<LoyaltyLevel>;
  /** Percent, by level number. */
  progress: Record<number, number>;
  /** Both dates are written out, and empty when unknown. */
  registerDate: string;
  lastPurchaseDate: string;
}

export interface DiscountedPizza {
  id: number;
  name?: string;
  discount?: number;
  pizzaSize?: string;
}

export type FreeExtraBenefit = Required<Pick<LoyaltyBenefit, 'discount' | 'products'>>;

/** A product that the customer's level grants from a certain cart amount. */
export interface MinAmountBenefit {
  missingAmount: number;
  /** True while the cart is still below the amount. */
  productCanBePurchased: boolean;
  product?: MenuItem;
  showItemCart: boolean;
}
