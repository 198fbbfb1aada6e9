/*
 * Holds the wording of the security code prompt and exports it both as translations and as
 * `strings` for the build's country. Five countries share the one Spanish object, so a change to
 * it reaches all of them.
 */
import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  cardCodePlaceholder: '123',
  requestCvcTitle: '¡Un ultimo paso!',
  requestCvcMessage: 'Ingresa el código de seguridad de tu tarjeta (CVC)',
  requestCvcAccept: 'Continuar',
  requestCvcCancel: 'Cerrar',
};

const portuguese = {
  cardCodePlaceholder: '123',
  requestCvcTitle: '¡Um último passo!!',
  requestCvcMessage: 'Digite o código de segurança do seu cartão (CVC)',
  requestCvcAccept: 'Continuar',
  requestCvcCancel: 'Fechar',
};

const texts = {cl: spanish, es: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'CvcPromptDialog');
export const strings = buildConstants(texts, 'CvcPromptDialog', BUILD_COUNTRY);
