import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: '¿Eres mayor de edad?',
  message: 'Para ver estos productos debes tener al menos 18 años.',
  legalAgeConfirm: 'Sí, soy mayor de 18 años',
  legalAgeDeny: 'No, soy menor de edad',
  acceptThe: 'Haz click aquí para conocer y aceptar nuestros ',
  termsLink: 'términos y condiciones',
};
const spain = {
  ...spanish,
  acceptThe: 'Haz clic aquí para conocer y aceptar nuestros ',
};
const portuguese = {
  title: 'É maior de idade?',
  message: 'Para ver estes produtos você deve ter pelo menos 18 anos.',
  legalAgeConfirm: 'Sim, tenho mais de 18 anos',
  legalAgeDeny: 'Não, eu sou menor',
  acceptThe: 'Clica aqui para ler e aceitar os nossos ',
  termsLink: 'termos e condições.',
};

const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'ageValidation');
export const strings = buildConstants(texts, 'ageValidation', BUILD_COUNTRY);
