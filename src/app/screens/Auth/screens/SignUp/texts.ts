import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  name: 'Nombre',
  email: 'Email',
  phone: 'Teléfono',
  birthdate: 'Fecha de nacimiento',
  optional: ' (opcional)',
  birthdateInfo: 'Podrás acceder a beneficios exclusivos en tu cumpleaños',
  password: 'Contraseña',
  acceptPrivacyPolicies: 'He leído y acepto las ',
  privacyPolicies: 'Políticas de Privacidad',
  signUpButton: 'Crear Cuenta',
  enter: 'Ingresar',
  hasAccount: '¿Ya tienes cuenta?',
  logIn: 'Inicia Sesión',
  continueAsGuest: 'Continuar como invitado',
  usernameExists: 'Ya existe una cuenta con el email ingresado.',
  userPhoneExists: 'Ya existe una cuenta con el número ingresado.',
  defaultRegisterError: 'Hubo un error al registrarse. Vuelva a intentarlo',
  goBack: 'Volver',
  signUpTitle: 'Soy Nuevo',
  signUpFacebook: 'Suscribirse con Facebook',
  signUpGoogle: 'Suscribirse con Google',
};
const portuguese = {
  name: 'Nome',
  email: 'Email',
  phone: 'Telefone',
  birthdate: 'Data de nascimento',
  optional: ' (opcional)',
  birthdateInfo: 'Podrás acceder a beneficios exclusivos en tu cumpleaños',
  password: 'ContraSenha',
  acceptPrivacyPolicies: 'Eu li e aceito o ',
  privacyPolicies: 'Políticas de privacidade',
  signUpButton: 'Criar conta',
  enter: 'Introduzir',
  hasAccount: 'Já tens conta?',
  logIn: 'Inicia sessão',
  continueAsGuest: 'Continuar como convidado',
  usernameExists: 'Já existe uma conta de email na base de dados',
  userPhoneExists: 'Já existe uma conta com o número informado',
  defaultRegisterError: 'Surgiu um erro ao efectuar registro. Tenta de novo',
  goBack: 'Voltar',
  signUpTitle: 'Sou novo',
  signUpFacebook: 'Subscrever-se com Facebbok',
  signUpGoogle: 'Subscrever-se com Goggle',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'signup');
export const strings = buildConstants(texts, 'signup', BUILD_COUNTRY);
