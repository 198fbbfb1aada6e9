import type {FastifyPluginAsync} from 'fastify';

import {renderPage, sendPage} from '../html';

const RETURN_PAGES = ['accept', 'cancel', 'exception', 'oneclick', 'social'];

/** Where gateways and the hosted sign-in page redirect to. The app reads their URLs. */
export const returnPages: FastifyPluginAsync = async app => {
  for (const name of RETURN_PAGES)
    app.get(`/${name}`, async (_request, reply) => sendPage(reply, renderPage('Volviendo a la app')));
};

/** Pages of the company's web site to which the app links. */
export const outsidePages: FastifyPluginAsync = async app => {
  app.get<{Params: {name: string}}>('/:name', async ({params: {name}}, reply) => sendPage(reply, renderPage(name)));
};
