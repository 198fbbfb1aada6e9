/**
 * Why a call has no good answer. "CONNECTION_ERROR" never reached the server, "NETWORK_ERROR" had no network at all, and
 * with "SESSION_ENDED" the customer whom it was about has left meanwhile.
 */
export type Problem =
  | 'CLIENT_ERROR'
  | 'SERVER_ERROR'
  | 'TIMEOUT_ERROR'
  | 'CONNECTION_ERROR'
  | 'NETWORK_ERROR'
  | 'CANCEL_ERROR'
  | 'SESSION_ENDED'
  | 'UNKNOWN_ERROR';

/** Why an outside service refused, in its own words. A wrong one-time code is the only refusal that comes without a code. */
export interface Refusal {
  code?: number | string;
  /** The code's name. */
  description?: string;
  message?: unknown;
}

/** What every call ends in: a refused, silent or nonsensical server is an answer too, never an exception. */
export interface ApiResponse<Data = unknown> {
  ok: boolean;
  /** Absent when no answer arrived. */
  status?: number;
  /** The identity service answers in this shape too, and its problem is its refusal. */
  problem: Problem | Refusal | null;
  data?: Data | null;
  /** By lower-case name. */
  headers?: Record<string, string>;
}

/** Added to the address; those without a value are left out. */
export type Query = Record<string, string | number | boolean | null | undefined>;

/** What is about to be sent. Transforms may change its path and headers. */
export interface ApiRequest {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  query?: Query;
  body?: unknown;
  headers: Record<string, string>;
}
