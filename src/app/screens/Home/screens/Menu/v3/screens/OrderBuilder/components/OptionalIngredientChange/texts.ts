import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: 'Opciones de personalización',
  warning: '¡Vaya! Ahora mismo no nos queda {{0}}. Elige una de las siguientes opciones.',
  continueWithout: 'Continuar sin {{0}}',
  replaceIngredient: 'Reemplazar ingrediente',
  removeProduct: 'Quitar el producto',
  continue: 'Continuar',
} as const;
const portuguese = {
  title: 'Opções de personalização',
  warning: 'Ops! No momento não temos {{0}}. Escolha uma das seguintes opções.',
  continueWithout: 'Continuar sem {{0}}',
  replaceIngredient: 'Substituir ingrediente',
  removeProduct: 'Remover produto',
  continue: 'Continuar',
} as const;

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'optionalIngredientChange');
export const strings = buildConstants(texts, 'optionalIngredientChange', BUILD_COUNTRY);
