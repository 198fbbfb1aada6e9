import type {FastifyRequest} from 'fastify';

/** This server's origin as the client sees it, so that a phone gets links that it can open. */
export const originOf = ({protocol, host}: FastifyRequest) => `${protocol}://${host}`;

/** The origin on the second port. The app takes any URL of the first for the end of a payment. */
export const gatewayOriginOf = (request: FastifyRequest) => {
  const url = new URL(originOf(request));
  url.port = String(Number(url.port) + 1);
  return url.origin;
};
