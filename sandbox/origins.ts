import type {FastifyRequest} from 'fastify';

/** This server's origin as the client sees it, so that a phone gets links that it can open. */
export const originOf = ({protocol, host}: FastifyRequest) => `${protocol}://${host}`;
