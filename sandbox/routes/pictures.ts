import type {FastifyPluginAsync} from 'fastify';

import {ApiError} from '../errors';
import {drawPicture} from '../pictures/draw';

export const pictureRoutes: FastifyPluginAsync = async app => {
  app.get<{Params: {category: string; drawing: string}}>('/:category/:drawing', async ({params}, reply) => {
    const svg = drawPicture(params.category, params.drawing.replace(/\.svg$/, ''));
    if (!svg) throw new ApiError(1002);
    return reply.type('image/svg+xml').send(svg);
  });
};
