import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  name: 'Nombre o razón social',
  identificationType: 'Tipo de identificación',
  identificationNumber: 'Número de identificación',
  phone: 'Teléfono',
  faxNumber: 'Número de fax',
  tradeName: 'Nombre comercial',
  email: 'Correo',
  active: 'Elegir como principal',
  city: 'Ciudad',
  postcode: 'Código postal',
  textAddress: 'Dirección',
  physicalId: 'Cédula Física',
  legalId: 'Cédula Jurídica',
  nif: 'NIF',
  dimex: 'Dimex',
  nite: 'NITE',
  nit: 'NIT',
  save: 'GUARDAR',
  deleteCompany: 'Eliminar empresa',
  ruc: 'RUC',
};
const portuguese = {
  name: 'Nome ou nome da empresa',
  identificationType: 'Tipo de identificação',
  identificationNumber: 'NIF',
  phone: 'Telefone',
  faxNumber: 'Fax',
  tradeName: 'Nome comercial',
  email: 'Correio',
  active: 'Escolha como principal',
  city: 'Cidade',
  postcode: 'Código postal',
  textAddress: 'Direção',
  physicalId: 'ID físico',
  legalId: 'Cédula Jurídica',
  nif: 'NIF',
  dimex: 'Dimex',
  nite: 'NITE',
  nit: 'NIT',
  save: 'SALVE',
  deleteCompany: 'Eliminar empresa',
  ruc: 'RUC',
};
const guatemalan = {...spanish, tradeName: 'Nombre cliente'};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: guatemalan, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'Company');
export const strings = buildConstants(texts, 'Company', BUILD_COUNTRY);
