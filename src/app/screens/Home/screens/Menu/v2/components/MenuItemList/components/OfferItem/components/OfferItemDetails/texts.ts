import {buildTranslations} from '@/config/texts';

const spanish = {discount: '{{0}}% Off'};
const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: {discount: '{{0}}% de Desconto'}};

export default buildTranslations(texts, 'offerItemDetails');
