import type {MenuableType, Picture} from '../menu/types';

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
  crust?: string;
  size?: string;
  pictures?: Picture[];
}

export interface LoyaltyBenefit {
  name: string;
  description: string;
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
