// The back end's records, in their wire format.

export const DAYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const;
export type Day = (typeof DAYS)[number];
export type DispatchMethod = 'qz_delivery' | 'in_store';

export interface Address {
  id: number;
  kind: 'home' | 'work' | 'couple' | 'other';
  text_address: string;
  full_address: string;
  latitude: string;
  longitude: string;
  apartment_details: string;
  dispatch_note: string;
  region: string;
  commune: string;
  google_place_id: string;
}

export interface Card {
  id: number;
  last_digits: string;
  kind: 'Visa' | 'MasterCard' | 'AmericanExpress' | 'Discovery' | 'RedCompra' | 'Unknown';
}

export interface Company {
  id: number;
  name: string;
  identification_type: string;
  identification_number: string;
  phone: string;
  fax_number: string;
  trade_name: string;
  email: string;
  active: boolean;
  text_address: string;
  city: string;
  postcode: string | null;
}

export interface UsedCoupon {
  id: number;
  code: string;
}

export interface User {
  id: number;
  external_id: string;
  guest: boolean;
  name: string;
  email: string;
  phone: string;
  birthdate: string | null;
  id_number: string | null;
  subscription: boolean;
  accept_poll: boolean;
  accept_privacy_policies: boolean;
  total_points: number;
  total_exp_points: number;
  loyalty_level: 0 | 1 | 2 | 3;
  subscription_at: string;
  points: {created_at: string}[];
  invitation_code: string;
  used_code: number;
  address: Address | null;
}

export interface BusinessHours {
  id: number;
  day: Day;
  dispatch_method: DispatchMethod;
  opening_time: string;
  closing_time: string;
}

export interface Store {
  id: number;
  name: string;
  text_address: string;
  phone: string;
  country: string;
  latitude: string;
  longitude: string;
  menu_id: number;
  business_hours: BusinessHours[];
  delivery_wait_time: number;
  pick_up_wait_time: number;
  open: boolean;
  pick_up_open: boolean;
  delivery_open: boolean;
  payment_methods: Record<string, boolean>;
  order_method: 'both' | 'neither' | DispatchMethod;
  future_orders_enabled: boolean;
  external_delivery: boolean;
  external_delivery_company: string | null;
  zendesk_id: string;
}

export interface Point {
  id: number;
  name: string;
  delivery_instructions: string;
  text_address: string;
  latitude: string;
  longitude: string;
  fornocar: boolean;
  store_ids: number[];
}

export interface Picture {
  id: number;
  url: string;
  key: string;
  category: 'icon' | 'photo' | 'photo_app' | 'delivery_photo' | 'delivery_photo_app' | 'pizza_edit';
  thumbnails: {small: string; medium: string; large: string};
}

export interface Ingredient {
  id: number;
  name: string;
  category: string;
  price_modifier: boolean;
  base: boolean;
  unavailable_for_halves: boolean;
  /** Out of stock: missing in every recipe, but still in the catalogue. */
  disabled?: boolean;
  /** Becomes `pictures` in a response. */
  drawing?: string;
}

/** Also carries what the customer chose: ingredients, halves, the products of an offer. */
export interface OrderLine {
  id: number;
  menuable_id?: number;
  menuable_type?: string;
  name: string;
  variant_name?: string;
  quantity: number;
  /** Of the whole line. */
  price: number;
  points_spent: number;
  amount?: number;
  receiver?: {name: string; email: string};
  /** Becomes `pictures` in a response. */
  drawing?: string;
}

export interface Order {
  id: number;
  user_id: number;
  status: string;
  payment_status: string;
  external_error: string | null;
  payment_method: string;
  payment_method_name: string;
  dispatch_method: string;
  created_at: string;
  requested_time: string | null;
  for_later: boolean;
  /** Without the tip. */
  total_price: number;
  subtotal_price: number;
  delivery: number;
  tip: number;
  taxes: {description: string; value: number; charge: number}[];
  points_spent: number;
  store_id: number;
  hotspot_id: number | null;
  user_address: string;
  apartment_details: string;
  coupon: {code: string; kind: string; value: number} | null;
  gift_card: {code: string; amount: number} | null;
  tracking_info: {queue_size: number; latitude: number | null; longitude: number | null};
  external_delivery_order: {type: string} | null;
  items: OrderLine[];
  offer_items: OrderLine[];
  gift_card_items: OrderLine[];
}
