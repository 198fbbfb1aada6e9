/*
 * Renders the small HTML pages that the app opens or is sent back to: landing pages for redirects,
 * a survey with its thank-you page, a banner, and a titled page for any other name. None of them
 * reads or changes state.
 */
import type {FastifyPluginAsync} from 'fastify';

import {renderPage, sendPage} from '../html';

const RETURN_PAGES = ['accept', 'cancel', 'exception', 'oneclick', 'social'];

/** Where gateways and the hosted sign-in page redirect to. The app reads their URLs. */
export const returnPages: FastifyPluginAsync = async app => {
  for (const name of RETURN_PAGES)
    app.get(`/${name}`, async (_request, reply) => sendPage(reply, renderPage('Volviendo a la app')));
};

/**
 * Eleven links, for the scores 0 to 10. Their relative address replaces the last part of the
 * current path, so they work under whatever prefix the plugin is registered.
 */
const SCORES = Array.from({length: 11}, (_score, score) => `<a href="nps-done?score=${score}">${score}</a>`);

const SURVEY = `<p>¿Qué tan probable es que nos recomiendes a un amigo?</p>
<div style="display: grid; grid-template-columns: repeat(4, 1fr); gap: .5rem">${SCORES.join('')}</div>
<style>div a {margin: 0}</style>`;

/**
 * The style hides the page's heading and stretches the paragraph, so the banner alone fills the
 * view.
 */
const BANNER = `<p id="WLS_banner_1">Gracias por tu pedido.<br><b>Llévate una entrada de cine por 1 €.</b></p>
<style>
h1 {display: none}
body {display: flex; height: 100vh; max-width: none; margin: 0; padding: 0}
p {flex: 1; align-content: center; margin: 0; padding: 1rem; border-radius: .5rem; background: #fff0d2; line-height: 1.5}
</style>`;

/** Pages of the company's web site to which the app links. */
export const outsidePages: FastifyPluginAsync = async app => {
  app.get('/nps', async (_request, reply) => sendPage(reply, renderPage('Tu opinión', SURVEY)));
  app.get('/banner', async (_request, reply) => sendPage(reply, renderPage('Gracias por tu compra', BANNER)));
  app.get('/nps-done', async (_request, reply) => sendPage(reply, renderPage('¡Gracias por responder!')));
  // Takes the names that the fixed paths above don't match, and uses the name as the title.
  app.get<{Params: {name: string}}>('/:name', async ({params: {name}}, reply) => sendPage(reply, renderPage(name)));
};
