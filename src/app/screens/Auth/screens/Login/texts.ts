import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  forgotPassword: 'Olvidé mi contraseña',
  hasAccount: '¿Aún no tienes cuenta?',
  loginMessage: 'Ingresar',
  loginMessageTwo: 'Continuar con email',
  continueAsGuest: 'Continuar como invitado',
  orLogIn: 'O inicia sesión',
  orLogInTwo: 'También puedes usar tu email',
  password: 'Contraseña',
  signUp: 'Regístrate',
  email: 'Email',
  notAuthorized: 'Email y/o contraseña incorrecta',
  notConfirmed: 'La cuenta no ha sido confirmada',
  defaultLoginError: 'Hubo un error al iniciar sesión',
  passwordResetRequired: 'Debes restablecer tu contraseña',
  passwordResetErrorMessage:
    'Tu seguridad es lo más importante y por eso implementamos continuas mejoras para seguir garantizándola.\n\nPara que sigas disfrutando de tus pizzas con toda tranquilidad, ',
  passwordResetErrorLink: 'verifica aquí tu cuenta.',
  earnPoints: ' ¡Compra, acumula puntos y disfruta de beneficios exclusivos!',
  loginWithSocial: ' Inicia sesión o regístrate de manera rápida usando tus redes sociales:',
  continueGoogle: 'Continuar con Google',
  continueFacebook: 'Continuar con Facebook',
  continueApple: 'Continuar con Apple',
};
const costaRica = {...spanish, forgotPassword: 'Recuperar contraseña'};
const portuguese = {
  forgotPassword: 'Esqueci-me da minha palavra-chave',
  hasAccount: 'Ainda não tens conta?',
  loginMessage: 'Entrar',
  loginMessageTwo: 'Continuar com o e-mail',
  continueAsGuest: 'Continuar como convidado',
  orLogIn: 'Ou inicía sessão',
  orLogInTwo: 'Também podes utilizar o teu e-mail',
  password: 'Palavra-chave',
  signUp: 'Regista-te',
  email: 'Email',
  notAuthorized: 'Email e/ou contrasenha incorrecta',
  notConfirmed: 'A conta não foi confirmada',
  defaultLoginError: 'Houve um erro ao iniciar a sessão',
  passwordResetRequired: 'Deve redefinir sua senha',
  passwordResetErrorMessage:
    'A tua segurança é o mais importante, por isso implementamos continuamente melhorias para a garantir a todo o momento.\n\nPara que continues a desfrutar das tuas pizzas com toda a tranquilidade, ',
  passwordResetErrorLink: 'verifica a tua conta aqui.',
  earnPoints: ' Compra, acumula pontos e desfruta de vantagens exclusivas!',
  loginWithSocial: ' Inicia sessão ou regista-te de forma rápida usando as tuas redes sociais:',
  continueGoogle: 'Continuar com o Google',
  continueFacebook: 'Continuar com o Facebook',
  continueApple: 'Continuar com o Apple',
};

const texts = {es: spanish, cl: spanish, cr: costaRica, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'login');
export const strings = buildConstants(texts, 'login', BUILD_COUNTRY);
