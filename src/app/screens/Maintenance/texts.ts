import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: 'Estamos trabajando para mejorar nuestros servicios',
  subtitle: 'No te preocupes, pronto estaremos de vuelta para que puedas seguir disfrutando de las mejores pizzas',
};
const portuguese = {
  title: 'Estamos a trabalhar para melhorar os nossos serviços',
  subtitle:
    'Não te preocupes, voltaremos o quanto antes para que possamos continuar a disponibilizar as melhores pizzas',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'maintenance');
export const strings = buildConstants(texts, 'maintenance', BUILD_COUNTRY);
