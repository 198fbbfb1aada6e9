import {buildTranslations} from '@/config/texts';

const spanish = {discount: '{{0}}% Off'};
const spain = {discount: '{{0}}% de Descuento'};
const texts = {es: spain, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: {discount: '{{0}}% de Desconto'}};

export default buildTranslations(texts, 'offerItemDetails');
