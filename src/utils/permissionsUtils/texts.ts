import {BUILD_COUNTRY, buildConstants, buildTranslations} from '@/config/texts';

const spanish = {
  geolocationRestrictedAlertTitle: 'Permisos de localización',
  geolocationRestrictedAlertContent: 'Necesitamos permisos para acceder a tu ubicación actual',
  geolocationRestrictedAlertDeny: 'No',
  geolocationRestrictedAlertOpenSettings: 'Abrir configuración',
  geolocationBlockedAlertTitle: '¡Ups! Lo sentimos',
  geolocationBlockedAlertContent: 'Es imposible acceder a tu localización.',
  cameraRestrictedAlertTitle: 'Permisos de cámara',
  cameraRestrictedAlertContent: 'Necesitamos permisos para acceder a tu cámara',
  cameraRestrictedAlertDeny: 'No',
  cameraRestrictedAlertOpenSettings: 'Abrir configuración',
  cameraBlockedAlertTitle: '¡Ups! Lo sentimos',
  cameraBlockedAlertContent: 'Es imposible acceder a tu cámara.',
};
const portuguese = {
  geolocationRestrictedAlertTitle: 'Permissões de localização',
  geolocationRestrictedAlertContent: 'Necessitamos da tua autorização para aceder à localização actual',
  geolocationRestrictedAlertDeny: 'Não',
  geolocationRestrictedAlertOpenSettings: 'Abrir configuração',
  geolocationBlockedAlertTitle: 'Ups, pedimos desculpa!',
  geolocationBlockedAlertContent: 'É impossível aceder à tua localização',
  cameraRestrictedAlertTitle: 'Permissões de camara',
  cameraRestrictedAlertContent: 'Necessitamos da tua autorização para aceder à tua camara',
  cameraRestrictedAlertDeny: 'Não',
  cameraRestrictedAlertOpenSettings: 'Abrir configuração',
  cameraBlockedAlertTitle: 'Ups, pedimos desculpa!',
  cameraBlockedAlertContent: 'É impossível aceder à tua camara.',
};

const texts = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};

export default buildTranslations(texts, 'locationPermissions');
export const strings = buildConstants(texts, 'locationPermissions', BUILD_COUNTRY);
