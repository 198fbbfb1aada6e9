import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  retry: 'Reintentar',
  noCompanies: 'No tienes empresas asociadas',
  myCompanies: 'Mis empresas',
  goBack: 'Volver',
  editCompany: 'Personalizar',
  addCompany: 'Agregar empresa',
  active: '★ Principal',
  chooseAnotherOption: 'Elegir otra opción',
};
const portuguese = {
  retry: 'Repetir',
  noCompanies: 'Você não possui empresas associadas',
  myCompanies: 'Minhas empresas',
  goBack: 'Voltar',
  editCompany: 'Personalizar',
  addCompany: 'Adicionar empresa',
  active: '★ Principal',
  chooseAnotherOption: 'Escolha outra opção',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'companies');
export const strings = buildConstants(texts, 'companies', BUILD_COUNTRY);
