/**
 * Why a call failed. "CONNECTION_ERROR" never reached the server, "NETWORK_ERROR" had no network at all, and
 * "SESSION_ENDED" means that the customer it was made for has signed out meanwhile.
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

/** An external service's own error. A wrong one-time code is the only one that comes without a code. */
export interface Refusal {
  code?: number | string;
  /** The code's name. */
  description?: string;
  message?: unknown;
}

/** The result of every call. Rejections, timeouts and malformed bodies are responses too, never exceptions. */
export interface ApiResponse<Data = unknown> {
  ok: boolean;
  /** Absent when no response arrived. */
  status?: number;
  /** Identity service calls return this shape too, with the service's error as the problem. */
  problem: Problem | Refusal | null;
  data?: Data | null;
  /** By lower-case name. */
  headers?: Record<string, string>;
}

/** Query parameters; those without a value are left out. */
export type Query = Record<string, string | number | boolean | null | undefined>;

/** What is about to be sent. Transforms may change its path and headers. */
export interface ApiRequest {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  query?: Query;
  body?: unknown;
  headers: Record<string, string>;
}
