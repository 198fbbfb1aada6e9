/*
 * Answers the requests of a help centre, its file upload and its contact form through two Fastify
 * plugins, each made for one country. The categories, sections and articles are seeded once, when
 * the plugin registers, and the handlers only read them. Uploads and contact messages are checked
 * and answered with a generated token or id; the handlers store neither the bytes nor the message.
 */
import {randomUUID} from 'node:crypto';

import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {toRecord} from '../input';
import {seedHelp} from '../seed/help';
import {nextId} from '../state';

const MAX_UPLOAD_BYTES = 5 * 1024 * 1024;

/** Like a real one, the help centre has no versions and no accounts. Its content never changes. */
export const helpRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    const {categories, sections, articles} = seedHelp(country.code);

    app.get('/help_center/es/categories.json', async () => ({categories}));
    app.get('/help_center/es/sections.json', async () => ({sections}));

    app.get<{Params: {id: string}}>('/help_center/es/categories/:id/articles.json', async ({params}) => {
      // Articles know only their section, so the category's section ids come first. An unknown or
      // non-numeric id matches no section and gives an empty list, not an error.
      const ids = sections.filter(({category_id: id}) => id === Number(params.id)).map(({id}) => id);
      return {articles: articles.filter(({section_id: id}) => ids.includes(id))};
    });

    app.get('/help_center/articles/search.json', async request => {
      const query = String(toRecord(request.query).query ?? '').toLowerCase();
      // The check of query itself makes an empty search find nothing; includes('') alone would
      // match every article.
      const found = articles.filter(({title, body}) => query && `${title} ${body}`.toLowerCase().includes(query));
      return {results: found};
    });

    app.post('/uploads.json', async (request, reply) => {
      // A body that isn't a Buffer counts as zero bytes and gets the same 422 as an empty file.
      const bytes = Buffer.isBuffer(request.body) ? request.body.length : 0;
      if (!bytes) return reply.code(422).send({description: 'El archivo está vacío.'});
      // A file of exactly 5,242,880 bytes still passes.
      if (bytes > MAX_UPLOAD_BYTES) return reply.code(422).send({description: 'El archivo supera los 5 MB.'});
      const {filename} = toRecord(request.query);
      return reply.code(201).send({upload: {token: randomUUID(), attachment: {file_name: filename}}});
    });
  };

/** Takes the messages of the contact form, which tests find among the received requests. */
export const deskRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    app.post('/requests.json', async (request, reply) => {
      const {requester} = toRecord(toRecord(request.body).request);
      // A missing e-mail becomes the string "undefined", which has no @ and so fails the pattern
      // too.
      if (!/^\S+@\S+\.\S+$/.test(String(toRecord(requester).email)))
        return reply.code(422).send({error: {message: 'El email no es válido.'}});
      return reply.code(201).send({request: {id: nextId(country.state)}});
    });
  };
