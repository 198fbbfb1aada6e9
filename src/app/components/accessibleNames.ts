import {COUNTRY_LANGUAGE} from '@/config/country';

const names = {
  es: {
    card: 'Ventana emergente',
    code: 'Código de verificación',
    delete: 'Borrar',
    loading: 'Cargando',
    showPassword: 'Mostrar contraseña',
    hidePassword: 'Ocultar contraseña',
  },
  pt: {
    card: 'Janela sobreposta',
    code: 'Código de verificação',
    delete: 'Apagar',
    loading: 'A carregar',
    showPassword: 'Mostrar palavra-passe',
    hidePassword: 'Ocultar palavra-passe',
  },
};

/** Accessible names for controls without visible text. */
export const accessibleNames = names[COUNTRY_LANGUAGE];
