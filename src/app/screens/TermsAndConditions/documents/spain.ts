export const spain = `# Condiciones generales de venta

## 1. Objeto

Estas condiciones regulan los pedidos hechos a Crustline en España desde la aplicación y desde su sitio web:

[es.crustline.example](es.crustline.example)

Al confirmar un pedido declaras que las has leído y las aceptas.

## 2. Pedidos

### 2.1 Quién puede pedir

Puedes pedir con una cuenta o como invitado. Las bebidas alcohólicas solo se venden a mayores de 18 años.

### 2.2 Confirmación

Tras confirmar dispones de unos segundos para deshacer el pedido. Después se envía a la tienda.

### 2.3 Disponibilidad

La carta depende de la tienda y del horario. Si un producto se agota, te lo indicamos antes de cobrar.

### 2.4 Pedido mínimo

El reparto a domicilio exige un importe mínimo, que figura en el resumen del pedido.

## 3. Precios y pago

### 3.1 Precios

Los precios se muestran en euros e incluyen el IVA. Los gastos de envío se indican aparte.

### 3.2 Formas de pago

#### 3.2.1 Pago en la entrega

Puedes pagar en efectivo o con tarjeta, si la tienda lo admite.

#### 3.2.2 Pago en línea

El cobro lo realiza una pasarela de pago. La aplicación no guarda el número de tu tarjeta.

### 3.3 Promociones

Los cupones y las promociones no son acumulables, salvo que se indique lo contrario.

### 3.4 Factura

Puedes solicitar la factura al hacer el pedido.

## 4. Entrega

### 4.1 Modalidades

* Reparto a domicilio, dentro de la zona de cada tienda.
* Recogida en la tienda que elijas.

### 4.2 Plazos

Los tiempos de entrega son estimados y pueden variar con el tráfico y la demanda.

### 4.3 Ausencia

Si no podemos entregar el pedido, te llamamos al teléfono que nos hayas indicado.

## 5. Desistimiento

Los alimentos preparados son bienes perecederos y no admiten desistimiento. Si un pedido llega incompleto o en mal estado, lo reponemos o devolvemos su importe.

## 6. Alérgenos

Nuestros productos se elaboran en cocinas donde se manipulan gluten, lácteos y otros alérgenos. Consulta a la tienda antes de pedir.

## 7. Datos personales

Tratamos tus datos para preparar y entregar tus pedidos, conforme a nuestra política de privacidad.

## 8. Reclamaciones

Las tiendas disponen de hojas de reclamaciones. También puedes escribirnos:

[clientes@es.crustline.example](clientes@es.crustline.example)

## 9. Ley aplicable

Estas condiciones se rigen por la ley española. Son competentes los juzgados del domicilio del consumidor.
`;
