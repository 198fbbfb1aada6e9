const steps = (first: string, second: string, third: string, note: string) =>
  `\n${first}\n\n${second}\n\n${third}\n\n\n${note}\n`;

const latinAmerican = (minimum: string) => ({
  freePizzaTitle: 'Instrucciones PIZZA GRATIS',
  accept: 'CERRAR',
  freePizzaSteps: steps(
    `Paso 1: Agrega ${minimum} o más a tu carrito.`,
    'Paso 2: Luego, agrega 1 especialidad Mediana.',
    'Paso 3: Ingresa el código PIZZAGRATIS en la etapa de pago.',
    '*Código válido para 1 canje por usuario.',
  ),
});
const spain = {
  freePizzaTitle: 'Instrucciones PIZZA GRATIS',
  accept: 'CERRAR',
  freePizzaSteps: steps(
    'Paso 1: Añade un mínimo de 10,95€.',
    'Paso 2: Luego añade 1 pizza mediana.',
    'Paso 3: Ingresa el código PIZZAGRATIS en el recuadro de cupones.',
    '* Válido 1 vez por usuario registrado.',
  ),
};
const portuguese = {
  freePizzaTitle: 'Instruçções Pizza Grátis',
  accept: 'FECHAR',
  freePizzaSteps: steps(
    'Passo 1: Adiciona 10,95€ ou mais de compras no teu cesto.',
    'Passo 2: Adiciona uma (1) pizza média especialidade.',
    'Passo 3: Introduz o código PIZZAGRATIS aquando do pagamento.',
    '* Código válido para 1 pizza por usuario.',
  ),
};

export const freePizzaStrings = {
  es: spain,
  cl: latinAmerican('$9.500'),
  cr: latinAmerican('₡9.500'),
  gt: latinAmerican('$9.9'),
  pa: latinAmerican('$9.9'),
  pt: portuguese,
};
