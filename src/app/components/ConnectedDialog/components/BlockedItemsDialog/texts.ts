import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  titleSingular: 'Producto no disponible',
  titlePlural: 'Productos no disponibles',
  descriptionSingular:
    'Este producto dejó de estar disponible mientras realizabas la compra. Te invitamos a seleccionar otro de nuestros productos en el menú',
  descriptionPlural:
    'Estos productos dejaron de estar disponibles mientras realizabas la compra. Te invitamos a seleccionar otro de nuestros productos en el menú',
  removeProduct: 'Remover producto',
  removeProducts: 'Remover productos',
};
const portuguese = {
  titleSingular: 'Produto não disponível',
  titlePlural: 'Produtos não disponíveis',
  descriptionSingular:
    'Este produto deixou de estar disponível enquanto você fazia a compra. Convidamos você a selecionar outro de nossos produtos no menu',
  descriptionPlural:
    'Esses produtos não estavam mais disponíveis enquanto você fazia a compra. Convidamos você a selecionar outro de nossos produtos no menu',
  removeProduct: 'Remover produto',
  removeProducts: 'Remover produtos',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'orderCreatingDialog');
export const strings = buildConstants(texts, 'orderCreatingDialog', BUILD_COUNTRY);
