import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  hello: '¡Hola, {{0}}!',
  linkAccount: 'Vincular cuenta',
  timesChangeText:
    '¡Los tiempos cambian y Crustline te acompaña! Actualiza tu cuenta e ingresa a la nueva experiencia de pedir pizza.',
} as const;
const portuguese = {
  hello: 'Olá, {{0}}!',
  linkAccount: 'Vincular conta',
  timesChangeText:
    'Os tempos mudam e a Crustline acompanha estas mudanças! Actualiza a tua conta entra na nova expriencia de pedir pizza.',
} as const;

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'auth');
export const strings = buildConstants(texts, 'auth', BUILD_COUNTRY);
