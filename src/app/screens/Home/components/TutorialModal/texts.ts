import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  tutorial: 'Tutorial',
  customize: 'Personalizar tu pedido es simple',
  skip: 'Saltar',
  steps:
    'Ya sea personalizar una pizza, editar una especialidad o armar un combo. Sólo completa los pasos que se muestran.',
  press: 'Mantén presionado un ingrediente para ver más opciones.',
  try: 'Prueba distintas combinaciones, seguro hay algo que te gusta. ',
  make: '¡Crea la pizza de tus sueños!',
  start: 'Empezar',
  whole: 'Toda la pizza',
  double: 'Cantidad doble',
  half: 'Sólo esta mitad',
  doubleHalf: 'Esa mitad, doble',
};
const spain = {
  ...spanish,
  steps:
    'Si quieres personalizar una pizza, editar una especialidad o armar un combo. Sólo completa los pasos que se muestran.',
};
const centralAmerica = {
  ...spanish,
  steps:
    'Ya sea quieras personalizar una pizza, editar una especialidad o armar un combo. Sólo completa los pasos que se muestran.',
};
const portuguese = {
  tutorial: 'Tutorial',
  customize: 'Personalizar o teu pedido é simples',
  skip: 'Prosseguir',
  steps: 'Se queres personalizar uma pizza, editar uma especialidade ou construir um combo , segue os próximos passos',
  press: 'Mantém pressionado um ingrediente para poder ver mais opções',
  try: 'Experimenta diferentes combinações, seguramente encontrarás alguma que seja da tua preferência',
  make: 'Cria a pizza dos teus sonhos',
  start: 'Começar',
  whole: 'Toda a pizza',
  double: 'Dobro da Quantidade',
  half: 'Apenas esta metade',
  doubleHalf: 'Dobro, nesta metade',
};

const texts = {es: spain, cl: spanish, cr: centralAmerica, gt: centralAmerica, pa: centralAmerica, pt: portuguese};

export default buildTranslations(texts, 'tutorial');
export const strings = buildConstants(texts, 'tutorial', BUILD_COUNTRY);
