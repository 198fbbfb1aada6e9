import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  title: 'Tu pedido',
  continue: 'Continuar al pago',
  delete: 'Eliminar todo',
  addMoreProducts: 'Agregar más productos',
  crossSellingTitle: 'Añade un toque extra a tu pedido',
  buyOneClick: 'Compra con 1 click',
};
const portuguese = {
  title: 'O meu carrinho',
  continue: 'Continue com o pagamento',
  delete: 'Remover tudo',
  addMoreProducts: 'Adicionar mais produtos',
  crossSellingTitle: 'Adiciona um toque extra ao teu pedido',
  buyOneClick: 'Compre com 1 clique',
};

const texts = {
  es: {...spanish, title: 'Mi carrito', buyOneClick: 'Compra con 1 clic'},
  cl: spanish,
  cr: spanish,
  gt: spanish,
  pa: spanish,
  pt: portuguese,
};

export default buildTranslations(texts, 'checkOut');
export const strings = buildConstants(texts, 'checkOut', BUILD_COUNTRY);
