/**
 * Why a request failed. "CLIENT_ERROR" is the server's own refusal; a firewall's page is an "UNKNOWN_ERROR". After a
 * "CONNECTION_ERROR" the server may have done its work all the same. "NETWORK_ERROR" had no network at all, and
 * "STALE_RESPONSE" arrived when it no longer counted: a newer request had started, or the customer had signed out.
 */
export type Problem =
  | 'CLIENT_ERROR'
  | 'SERVER_ERROR'
  | 'TIMEOUT_ERROR'
  | 'CONNECTION_ERROR'
  | 'NETWORK_ERROR'
  | 'CANCEL_ERROR'
  | 'STALE_RESPONSE'
  | 'UNKNOWN_ERROR';

/** Why an outside service refused, in its own words. A wrong one-time code is the only refusal that comes without a code. */
export interface Refusal {
  code?: number | string;
  /** The code's name. */
  description?: string;
  message?: unknown;
}

interface ResponseBase {
  /** Absent when no response arrived. */
  status?: number;
  /** By lower-case name. */
  headers?: Record<string, string>;
}

export interface SuccessResponse<Data = unknown> extends ResponseBase {
  ok: true;
  problem: null;
  /** Absent when the response has no body. */
  data?: Data | null;
}

export interface FailureResponse extends ResponseBase {
  ok: false;
  /** The identity service responds in this shape too, and its problem is its refusal. */
  problem: Problem | Refusal | null;
  /** The error body, in whatever shape the server chose. */
  data?: unknown;
}

/** What every call resolves with: a server that refuses, hangs or sends nonsense never causes an exception. */
export type ApiResponse<Data = unknown> = SuccessResponse<Data> | FailureResponse;

/** Added to the URL; those without a value are left out. */
export type Query = Record<string, string | number | boolean | null | undefined>;

/** What is about to be sent. Transforms may change its path and headers. */
export interface ApiRequest {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  query?: Query;
  /** Sent as JSON, except a `Uint8Array`, which is sent as it is. */
  body?: unknown;
  headers: Record<string, string>;
}
