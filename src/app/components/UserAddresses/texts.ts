import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  recentlyUsedAddresses: 'Direcciones usadas anteriormente',
  savedAddresses: 'Direcciones guardadas',
};
const portuguese = {
  recentlyUsedAddresses: 'Moradas anteriormente usadas',
  savedAddresses: 'Endereços salvos',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'userAddresses');
export const strings = buildConstants(texts, 'userAddresses', BUILD_COUNTRY);
