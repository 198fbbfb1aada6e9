import {COUNTRY_LANGUAGE} from '@/config/country';

const names = {
  es: {
    address: 'Dirección',
    map: 'Mapa',
    pin: 'Ubicación en el mapa',
    movablePin: 'Ubicación en el mapa. Muévela con las flechas',
    zoomIn: 'Acercar',
    zoomOut: 'Alejar',
    card: 'Ventana emergente',
    code: 'Código de verificación',
    decrease: 'Quitar una unidad',
    copy: 'Copiar',
    delete: 'Borrar',
    inCart: 'En el carrito',
    increase: 'Sumar una unidad',
    loading: 'Cargando',
    sections: 'Secciones del menú',
    showPassword: 'Mostrar contraseña',
    hidePassword: 'Ocultar contraseña',
    survey: 'Encuesta de satisfacción',
    undo: 'Deshacer',
  },
  pt: {
    address: 'Morada',
    map: 'Mapa',
    pin: 'Localização no mapa',
    movablePin: 'Localização no mapa. Move-a com as setas',
    zoomIn: 'Aproximar',
    zoomOut: 'Afastar',
    card: 'Janela sobreposta',
    code: 'Código de verificação',
    decrease: 'Retirar uma unidade',
    copy: 'Copiar',
    delete: 'Apagar',
    inCart: 'No carrinho',
    increase: 'Somar uma unidade',
    loading: 'A carregar',
    sections: 'Secções do menu',
    showPassword: 'Mostrar palavra-passe',
    hidePassword: 'Ocultar palavra-passe',
    survey: 'Inquérito de satisfação',
    undo: 'Desfazer',
  },
};

/** Accessible names for controls without visible text. */
export const accessibleNames = names[COUNTRY_LANGUAGE];
