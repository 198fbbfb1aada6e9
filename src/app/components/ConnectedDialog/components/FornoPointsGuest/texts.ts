/*
 * Holds the wording of the points invitation for both of its designs, with one Spanish set for
 * five countries and a Portuguese one.
 */
import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

/**
 * `{{0}}` is the price and `{{1}}` the number of points. With 2 points the plural text starts "2
 * Forno Puntos"; the singular one has its 1 written out and ignores the second argument.
 * `PointsPitch` trims the leading spaces.
 */
const spanish = {
  title: 'Forno puntos',
  enter: 'Ingresar',
  signIn: 'Registrarse',
  join: 'Únete y acumula',
  oneFornoPoint: ' 1 Forno Punto por cada {{0}} en pedidos online.',
  multipleFornoPoints: ' {{1}} Forno Puntos por cada {{0}} en pedidos online.',
  redeemForPizza: '¡Canjéalos por pizza y mucho más!',
  registerHere: 'Regístrate Aquí',
  logIn: 'Inicia Sesión',
  logInOrSignHere: 'Ingresa o regístrate aquí',
} as const;

const texts = {
  es: spanish,
  cl: spanish,
  cr: spanish,
  gt: spanish,
  pa: spanish,
  pt: {
    title: 'Pontos Forno',
    enter: 'Introduzir',
    signIn: 'Registrar-se',
    join: 'Junta-te ao clube e acumula!',
    oneFornoPoint: '1 Ponto Forno por cada {{0}} em cada pedido Online',
    multipleFornoPoints: ' {{1}} Pontos Forno para cada {{0}} em pedidos on-line.',
    redeemForPizza: 'Troca-os por Pizza/s e muito mais!',
    registerHere: 'Registe-se Aqui',
    logIn: 'Login',
    logInOrSignHere: 'Entrar ou registar-se aqui',
  },
} as const;

export default buildTranslations(texts, 'fornoPointsGuest');
export const strings = buildConstants(texts, 'fornoPointsGuest', BUILD_COUNTRY);
