/*
 * Turns numeric error codes into the responses of the imitated back end. A route throws an
 * ApiError with a code and optional details; the code selects the name and the HTTP status, and
 * the body getter assembles the JSON from them. For errors that a test forces, sampleError builds
 * the same kind of object with plausible details scaled to the country's currency. Some routes
 * expect the body inside an errors property, which placeError decides by method and path.
 */
import type {CountryValues} from './countries';

/**
 * The numbering has gaps, for example at 1013 and 1031. A code without an entry is still accepted
 * and gets the fallback name.
 */
const NAMES: Record<number, string> = {
  1001: 'FIELD_VALIDATION_ERROR',
  1002: 'NOT_FOUND',
  1003: 'PARAMETER_MISSING',
  1004: 'DATABASE_REPEATED_VALUE',
  1005: 'EXCLUSION_DELIVERY_ZONE',
  1006: 'NOT_AUTHORIZED',
  1007: 'INVALID_PARAMETER',
  1008: 'MIDDLEWARE_MODEL_ERROR',
  1009: 'USERS_MODEL_ERROR',
  1010: 'SERVICE_ERROR',
  1011: 'UNPROCESSABLE_ITEMS',
  1012: 'SAILPLAY_COMMUNICATION_ERROR',
  1014: 'SAILPLAY_VALIDATION_ERROR',
  1019: 'RECORD_NOT_DESTROYED',
  1020: 'OPERATION_NOT_SUPPORTED',
  1021: 'INVALID_TOKEN',
  1022: 'JOB_NOT_FOUND',
  1024: 'STORE_CLOSED',
  1025: 'PARAMETER_NOT_RELATED',
  1026: 'DELIVERY_MINIMUM_NOT_REACHED',
  1027: 'COGNITO_INVALID_PARAMETER',
  1028: 'COGNITO_EMAIL_EXISTS',
  1029: 'COGNITO_USER_NOT_FOUND',
  1030: 'ORDER_HAS_ALREADY_BEEN_PAID',
  1032: 'INVALID_ORDER_STATUS_FOR_ONLINE_PAYMENT',
  1035: 'INVALID_INGENICO_REQUEST',
  1036: 'INGENICO_CONFIRMATION_FAILED',
  1037: 'PHONE_TAKEN',
  1038: 'ORDER_CREATION_BLOCKED',
  1039: 'WEBPAY_REQUEST_FAILED',
  1040: 'INVALID_COUPON_CODE',
  1041: 'SHUTDOWN_ACTIVE',
  1042: 'TOO_MANY_REQUEST',
  1043: 'ORDER_CANT_BE_REPROCESSED',
  1044: 'MAX_ALLOWED_ORDER_AMOUNT',
  1045: 'MIN_ALLOWED_ORDER_AMOUNT_WITH_POINTS',
  1046: 'CANT_RESEND_TEMPORARY_PASSWORD',
  1048: 'INVALID_CATEGORY_COUPON',
  1049: 'COUPON_EXPIRED',
  1050: 'COUPON_MAX_REACHED',
  1051: 'COUPON_NOT_AVAILABLE',
  1052: 'MAX_COUPON_USES_BY_USER_REACHED',
  1053: 'COUPON_DISPATCH_METHOD',
  1054: 'QUESTION_HAS_ANSWERS_ASSOCIATED',
  1055: 'COUPON_CANNOT_BE_USED_BY_USER',
  1056: 'SOAP_ERROR',
  1057: 'ONECLICK_REQUEST_FAILED',
  1058: 'COUPON_WITH_MINIMUM_BILL',
  1059: 'COUPON_PLATFORM_ERROR',
  1060: 'POWERTRANZ_REQUEST_FAILED',
  1061: 'MAX_ORDER_DELAY_EXCEEDED',
  1062: 'MIN_ORDER_DELAY_NOT_REACHED',
  1063: 'COMMUNICATION_ERROR',
  1064: 'INVALID_TAGS_ACTION',
  1065: 'INVALID_PAYMENT_METHOD_FUTURE_ORDER',
  1066: 'INGENICO_ONECLICK_REQUEST_FAILED',
  1067: 'INVOICE_CREATION_ERROR',
  1068: 'NOT_FIRST_PURCHASE',
  1069: 'INVALID_INVITATION_CODE',
  1070: 'ORDER_SERVER_ERROR',
  1071: 'CART_INCLUDE_ONLY_OFFERS',
  1072: 'RULE_NOT_COMPLETED',
  1073: 'SELF_INVITATION_CODE',
  1074: 'FUTURE_ORDERS_NOT_ENABLED',
  1075: 'FUTURES_ORDERS_LIMIT_EXCEEDED',
  1076: 'INVALID_MINIMUM_START_TIME',
  1077: 'INVALID_MAXIMUM_EXPIRY_TIME',
  1078: 'ORDER_HANDLING_DISABLED',
  1079: 'ORDER_HANDLING_FAILED',
  1080: 'COUPON_OFFER_NOT_PRESENT',
  1081: 'SODEXO_REQUEST_FAILED',
  1082: 'SODEXO_REJECT_FAILED',
  1083: 'MINIMUM_PRICE_FOR_INVITATION_CODE',
  1084: 'SELLIGENT_VALIDATION_ERROR',
  1085: 'COUPON_WITH_GIFT_CARD',
  1086: 'WEOINVOICE_REQUEST_ERROR',
  1089: 'XXL_PIZZAS_DISABLED',
  1096: 'INVALID_USER_DATA',
  1139: 'GIFT_CARD_CODE_INVALID',
  1140: 'GIFT_CARD_EXPIRATED',
  1141: 'GIFT_CARD_ZERO_AMOUNT',
  1142: 'GIFT_CARD_NON_CONSUMABLE_AMOUNT',
  1143: 'GIFT_CARD_WITH_GIFT_CARD',
  1146: 'INVALID_COUPON_AVAILABILITY_DAYS',
  1150: 'COUPON_PAYMENT_METHOD_NOT_AVAILABLE',
  1151: 'INVALID_VARIANT_ON_COUPON',
  1152: 'USER_ALREADY_DID_FIRST_PURCHASE',
  1154: 'GIFT_CARD_WITH_OFFERS',
  1155: 'INVALID_OFFER_ON_COUPON',
  1157: 'INVALID_STORE_GROUP_ON_COUPON',
  1158: 'COUPON_INVALID_FOR_ANY_PRODUCT',
  1160: 'COUPON_VALID_FOR_REGISTERED_USERS',
  1161: 'COUPON_VALID_FOR_GUEST_USERS',
  1163: 'ORDER_FAILURE_RESPONSE',
};

/**
 * Lists just the exceptions. A code that is absent here is answered with 422, so a new code needs
 * an entry only if it should differ.
 */
const STATUSES: Record<number, number> = {1002: 404, 1005: 404, 1006: 401, 1010: 500, 1021: 401, 1022: 404};

/**
 * Never returns undefined: 9999 becomes 'UNKNOWN_ERROR'.
 */
const errorName = (code: number) => NAMES[code] ?? 'UNKNOWN_ERROR';

type Metadata = Record<string, unknown>;

/**
 * Both parts are optional, and body fills in whichever is left out. The message is unknown rather
 * than a string because some codes carry an object there, as 1011 does with its list of items.
 */
interface ErrorDetails {
  metadata?: Metadata;
  message?: unknown;
}

/** An error in the back end's format: thrown anywhere in a route, it becomes the response. */
export class ApiError extends Error {
  /**
   * Derived from the code once, in the constructor, so that a handler can read it without knowing
   * the table.
   */
  readonly status: number;

  constructor(
    readonly code: number,
    readonly details: ErrorDetails = {},
  ) {
    // The error's own message is the name of the code, while a custom message from details appears
    // only in body.
    super(errorName(code));
    this.status = STATUSES[code] ?? 422;
  }

  /**
   * Computed on each read. For new ApiError(1002) it gives code 1002, description and message
   * 'NOT_FOUND' and empty metadata, to go with status 404.
   */
  get body() {
    // The defaults apply only to undefined, so an explicit null or empty string in details is sent
    // as it is.
    const {metadata = {}, message = errorName(this.code)} = this.details;
    return {code: this.code, description: errorName(this.code), message, metadata};
  }
}

/** Orders and jobs wrap their error; every other route returns it unwrapped. */
export const placeError = (method: string, path: string, body: unknown) =>
  (method === 'POST' && path === '/orders') || path === '/orders_job' || path === '/users_job' ? {errors: body} : body;

/** Typical metadata for each code, so that a forced error shows a complete message. */
export const sampleError = (code: number, {unit}: CountryValues) => {
  // Built on each call because the amounts depend on the unit: code 1026 reports 8 * 1000 = 8000
  // for Chile, but 8 for Spain.
  const samples: Record<number, ErrorDetails> = {
    1011: {message: {items: [{menuable_id: 1101}]}},
    1026: {metadata: {value: 8 * unit}},
    1037: {message: 'PHONE_TAKEN'},
    1044: {metadata: {value: 100 * unit}},
    1045: {metadata: {value: 6 * unit}},
    1048: {metadata: {category: ['pizza'], variant: 'family'}},
    1049: {metadata: {expiryDate: '2024-01-31T12:00:00.000Z'}},
    1058: {metadata: {value: 20 * unit}},
    1072: {metadata: {name: 'Brownie', variantName: 'Porción'}},
    1076: {metadata: {startTime: '2000-01-01T18:00:00.000Z'}},
    1077: {metadata: {expiryTime: '2000-01-01T22:30:00.000Z'}},
    1083: {metadata: {value: 8 * unit}},
    1146: {metadata: {availabilityDays: ['monday', 'friday']}},
    1150: {metadata: {couponPaymentMethod: 'cash'}},
    1151: {metadata: {error: 'Pepperoni-thin-medium'}},
    1155: {metadata: {invalidOffer: {name: 'Combo Duo'}}},
  };
  // A code without a sample passes undefined, which makes the constructor fall back to empty
  // details. The caller still gets a complete body with the code's name as its message.
  return new ApiError(code, samples[code]);
};
