interface Market {
  name: string;
  domain: string;
  /** How prices are shown: the currency, and whether taxes are included. */
  prices: string;
  listMarker: '+' | '-';
}

type Section = [title: string, body: string];

const getList = ({listMarker}: Market, items: string[]) => items.map(item => `${listMarker} ${item}`).join('\n');

const getSalesSections = (market: Market): Section[] => [
  [
    'Alcance',
    `Estos términos regulan los pedidos hechos a Crustline en ${market.name} desde la aplicación y desde su sitio web:\n\n[${market.domain}](${market.domain})`,
  ],
  ['Aceptación', 'Al confirmar un pedido declaras que leíste y aceptas estos términos.'],
  ['Cuenta', 'Puedes pedir con una cuenta o como invitado. Eres responsable de mantener tu contraseña en secreto.'],
  [
    'Cómo pedir',
    getList(market, [
      'Elige despacho a domicilio o retiro en tienda.',
      'Agrega productos a tu pedido.',
      'Revisa el detalle y el total.',
      'Elige un medio de pago.',
      'Confirma el pedido.',
    ]),
  ],
  ['Confirmación', 'Tras confirmar tienes unos segundos para deshacer el pedido. Después se envía a la tienda.'],
  ['Disponibilidad', 'El menú depende de la tienda y del horario. Las imágenes son referenciales.'],
  ['Precios', market.prices],
  ['Pedido mínimo', 'El despacho a domicilio exige un monto mínimo, que figura en el resumen del pedido.'],
  ['Medios de pago', 'Cada tienda indica los medios de pago que acepta.'],
  ['Pago en línea', 'El cobro lo realiza una pasarela de pago. La aplicación no guarda el número de tu tarjeta.'],
  ['Propina', 'La propina es voluntaria. Puedes cambiarla o quitarla antes de confirmar.'],
  ['Zona de reparto', 'Entregamos dentro de la zona de cada tienda.'],
  ['Tiempos de entrega', 'Los tiempos son estimados y pueden variar con el tráfico y la demanda.'],
  ['Retiro en tienda', 'Retira tu pedido a la hora indicada, dando el nombre con que lo hiciste.'],
  ['Pedidos programados', 'Las tiendas que lo permiten reciben pedidos para una hora posterior.'],
  ['Promociones y cupones', 'No son acumulables, salvo que se indique lo contrario.'],
  ['Gift cards', 'Su saldo se usa hasta la fecha de vencimiento y no se canjea por dinero.'],
  ['Bebidas alcohólicas', 'Solo se venden a mayores de 18 años y dentro del horario permitido.'],
  ['Alérgenos', 'En nuestras cocinas se manipulan gluten, lácteos y otros alérgenos.'],
  ['Cambios y devoluciones', 'Si un pedido llega incompleto o en mal estado, lo reponemos o devolvemos su valor.'],
];

const getLegalSections = ({name, domain}: Market): Section[] => [
  [
    'Datos personales',
    `Tratamos tus datos para preparar y entregar tus pedidos. Puedes ejercer tus derechos por correo:\n\n[privacidad@${domain}](mailto:privacidad@${domain})`,
  ],
  ['Modificaciones', 'A cada pedido se aplican los términos vigentes al momento de confirmarlo.'],
  ['Ley aplicable', `Estos términos se rigen por las leyes de ${name}.`],
  ['Contacto', `Servicio al cliente  \n[clientes@${domain}](clientes@${domain})`],
];

const points: Section = [
  'Forno Puntos',
  'Los puntos se suman a partir del día siguiente a tu compra, son personales y no se canjean por dinero.',
];

const getCentralAmericanSections = (market: Market): Section[] => [
  ['Facturación', 'Para facturar a una empresa, indica sus datos antes de confirmar el pedido.'],
  [
    'Verificación del pago',
    `Para proteger tu tarjeta podemos pedirte:\n\n${getList(market, ['Su código de seguridad.', 'Una confirmación de tu banco.'])}`,
  ],
  [
    'Recepción del pedido',
    `Al recibir tu pedido revisa:\n\n${getList(market, ['Que esté completo.', 'Que el empaque esté cerrado.'])}`,
  ],
  [
    'Cancelación por la tienda',
    `La tienda puede cancelar un pedido si:\n\n${getList(market, ['No logra ubicar la dirección.', 'El pago es rechazado.'])}`,
  ],
  [
    'Reclamos',
    `Para atender un reclamo necesitamos:\n\n${getList(market, ['El número del pedido.', 'Una descripción de lo ocurrido.'])}`,
  ],
  [
    'Uso de la aplicación',
    `No está permitido:\n\n${getList(market, ['Hacer pedidos con datos falsos.', 'Revender cupones.'])}`,
  ],
  ['Fuerza mayor', 'El reparto puede suspenderse por mal tiempo o por razones de seguridad.'],
];

const toMarkdown = (sections: Section[]) =>
  ['# Términos y condiciones', ...sections.map(([title, body]) => `## ${title}\n\n${body}`)].join('\n\n');

const buildCentralAmerican = (market: Market) =>
  toMarkdown(
    [...getSalesSections(market), points, ...getCentralAmericanSections(market), ...getLegalSections(market)].map(
      ([title, body]) => [title.toUpperCase(), body],
    ),
  );

const chileanMarket: Market = {
  name: 'Chile',
  domain: 'cl.crustline.example',
  prices: 'Los precios se muestran en pesos chilenos e incluyen el IVA.',
  listMarker: '+',
};

export const chile = toMarkdown([...getSalesSections(chileanMarket), points, ...getLegalSections(chileanMarket)]);

export const panama = buildCentralAmerican({
  name: 'Panamá',
  domain: 'pa.crustline.example',
  prices: 'Los precios se muestran en balboas. El ITBMS se suma en el resumen del pedido.',
  listMarker: '-',
});

export const costaRica = buildCentralAmerican({
  name: 'Costa Rica',
  domain: 'cr.crustline.example',
  prices: 'Los precios se muestran en colones. El IVA se suma en el resumen del pedido.',
  listMarker: '-',
});

export const guatemala = buildCentralAmerican({
  name: 'Guatemala',
  domain: 'gt.crustline.example',
  prices: 'Los precios se muestran en quetzales e incluyen el IVA.',
  listMarker: '-',
});
