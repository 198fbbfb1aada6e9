import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  enterEmail: 'Ingresa tu correo a continuación',
  sendCode: 'Recibirás un código de verificación a la dirección de correo electrónico que proporciones para continuar.',
  emailPlaceholder: 'Email',
  sendCodeButton: 'Continuar',
  back: 'Volver',
  verification: 'Verificación',
  enterVerificationCode: 'Introduce el código de verificación que enviamos al correo ',
  warningMessage: 'Si no ves el código en tu bandeja de entrada, revisa la carpeta de correo no deseado.',
  resendCode: 'Reenviar código ',
  in: 'en',
  continue: 'Continuar',
  tryOtherEmail: 'Intentar con otro correo',
  noAccessToEmail: '¿No puedes acceder a tu correo? ',
  contactSupport: 'Contacta a soporte ',
  helpRecoverAccount: 'para ayudarte a recuperar tu cuenta.',
  verificationCodeRequired: 'El código de verificación es requerido',
  oops: '¡Ups! Algo salió mal',
  issueGettingInfo: 'Parece que hubo un problema al obtener tu información.',
  contactSupportForHelp:
    'Puedes contactar a soporte para ayudarte a solucionarlo. Si prefieres, puedes continuar como usuario invitado o intentar con otro correo.',
  chooseOptionToContinue: 'Elige una opción para continuar',
  contactSupportButton: 'Contactar a soporte',
  tryOtherEmailButton: 'Intenta con otro correo',
  continueAsGuest: 'Continuar como invitado',
};
const portuguese = {
  enterEmail: 'Introduz o teu e-mail abaixo',
  sendCode: 'Receberás um código de verificação no endereço de e-mail que forneceres para continuar.',
  emailPlaceholder: 'Email',
  sendCodeButton: 'Enviar código',
  back: 'Voltar',
  verification: 'Verificação',
  enterVerificationCode: 'Introduz o código de verificação que enviámos para ',
  warningMessage: 'Se não encontrares o código na tua caixa de entrada, verifica a pasta de spam.',
  resendCode: 'Reenviar código ',
  in: 'em',
  continue: 'Entrar',
  tryOtherEmail: 'Tentar com outro e-mail',
  noAccessToEmail: 'Não consegues aceder ao teu e-mail?',
  contactSupport: 'Contacta o suporte ',
  helpRecoverAccount: 'para te ajudar a recuperar a tua conta.',
  verificationCodeRequired: 'O código de verificação é obrigatório',
  oops: 'Ups! Algo correu mal',
  issueGettingInfo: 'Parece que ocorreu um problema ao obter a tua informação',
  contactSupportForHelp:
    'Podes contactar o suporte para te ajudar a resolvê-lo. Se preferires, podes continuar como utilizador convidado ou tentar com outro e-mail.',
  chooseOptionToContinue: 'Escolhe uma opção para continuar',
  contactSupportButton: 'Contactar a soporte',
  tryOtherEmailButton: 'Tentar com outro e-mail',
  continueAsGuest: 'Continuar como convidado',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'PasswordlessLogin');
export const strings = buildConstants(texts, 'PasswordlessLogin', BUILD_COUNTRY);
