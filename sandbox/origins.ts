import type {FastifyRequest} from 'fastify';

/** The address under which the caller knows this server, so that a phone gets links that it can open. */
export const originOf = ({protocol, host}: FastifyRequest) => `${protocol}://${host}`;
