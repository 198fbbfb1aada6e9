import type {CountryCode} from '../countries';

import {translate, type Text} from './texts';

interface Article {
  id: number;
  section_id: number;
  title: string;
  /** HTML, as a help centre's editor writes it. */
  body: string;
}

type SeedArticle = [title: Text, body: Text];

interface SeedSection {
  name: Text;
  articles: [SeedArticle, SeedArticle];
}

const toRow = (cells: string[]) => `<tr>${cells.map(cell => `<td>${cell}</td>`).join('')}</tr>`;

/** Its headings take two rows, as in the tables of a real help centre. */
const getAllergensTable = ([product, contains]: [string, string], allergens: string[], rows: string[][]) =>
  `<table border="1" style="width: 640px"><tbody><tr><td rowspan="2"><strong>${product}</strong></td><td colspan="${
    allergens.length
  }"><strong>${contains}</strong></td></tr>${[allergens, ...rows].map(toRow).join('')}</tbody></table>`;

const CATEGORIES: {name: Text; sections: [SeedSection, SeedSection]}[] = [
  {
    name: 'Pedidos',
    sections: [
      {
        name: ['Antes de pedir', 'Antes de pedir'],
        articles: [
          [
            ['¿Cómo pido una pizza?', 'Como peço uma pizza?'],
            [
              '<p>Escribe tu dirección y elige tu pizza en el menú.&nbsp;</p>\n<ul>\n<li>Cambia el tamaño, la masa y los ingredientes.</li>\n<li>Revisa el carrito y confirma.</li>\n</ul>\n<p>También puedes <a href="https://www.crustline.example/tiendas" target="_blank">retirar en tienda</a>.</p>',
              '<p>Escreve a tua morada e escolhe a tua pizza no menu.&nbsp;</p>\n<ul>\n<li>Muda o tamanho, a massa e os ingredientes.</li>\n<li>Revê o carrinho e confirma.</li>\n</ul>\n<p>Também podes <a href="https://www.crustline.example/lojas" target="_blank">levantar na loja</a>.</p>',
            ],
          ],
          [
            ['¿Puedo programar un pedido?', 'Posso agendar um pedido?'],
            [
              '<p>Sí. Al confirmar tu dirección, elige &quot;Más tarde&quot; y la hora que prefieras.</p>\n<p>Tu pizza sale del horno justo a tiempo.</p>',
              '<p>Sim. Ao confirmares a tua morada, escolhe &quot;Mais tarde&quot; e a hora que preferires.</p>\n<p>A tua pizza sai do forno mesmo a tempo.</p>',
            ],
          ],
        ],
      },
      {
        name: ['Después de pedir', 'Depois de pedir'],
        articles: [
          [
            ['¿Dónde está mi pedido?', 'Onde está o meu pedido?'],
            [
              '<p>En la pestaña de pedidos ves cada paso de tu pizza, y al repartidor en el mapa.</p>',
              '<p>No separador dos pedidos vês cada passo da tua pizza, e o estafeta no mapa.</p>',
            ],
          ],
          [
            ['Mi pedido llegó incompleto', 'O meu pedido chegou incompleto'],
            [
              '<p>Lo sentimos. Escríbenos desde <strong>Contacto</strong> con el número de boleta y una foto.</p>',
              '<p>Lamentamos. Escreve-nos a partir de <strong>Contacto</strong> com o número da fatura e uma foto.</p>',
            ],
          ],
        ],
      },
    ],
  },
  {
    name: ['Pagos', 'Pagamentos'],
    sections: [
      {
        name: ['Formas de pago', 'Formas de pagamento'],
        articles: [
          [
            ['¿Cómo puedo pagar?', 'Como posso pagar?'],
            [
              '<p>Con tarjeta, en efectivo o en línea. La tienda decide qué acepta al entregar tu pizza.</p>',
              '<p>Com cartão, em dinheiro ou online. A loja decide o que aceita ao entregar a tua pizza.</p>',
            ],
          ],
          [
            ['Mi tarjeta fue rechazada', 'O meu cartão foi recusado'],
            [
              '<p>Revisa los datos y el saldo.</p>\n<ol>\n<li>Prueba otra vez.</li>\n<li>Si no resulta, elige otra forma de pago.</li>\n</ol>',
              '<p>Verifica os dados e o saldo.</p>\n<ol>\n<li>Tenta outra vez.</li>\n<li>Se não resultar, escolhe outra forma de pagamento.</li>\n</ol>',
            ],
          ],
        ],
      },
      {
        name: ['Cupones y Gift Cards', 'Cupões e Gift Cards'],
        articles: [
          [
            ['¿Dónde escribo mi cupón?', 'Onde escrevo o meu cupão?'],
            [
              '<p>En el carrito, antes de pagar tu pizza. Cada pedido admite un solo código.</p>',
              '<p>No carrinho, antes de pagares a tua pizza. Cada pedido aceita um só código.</p>',
            ],
          ],
          [
            ['¿Vence mi Gift Card?', 'O meu Gift Card tem validade?'],
            [
              '<p>Sí, seis meses después de la compra. El saldo que no uses queda para tu próxima pizza.</p>',
              '<p>Sim, seis meses depois da compra. O saldo que não usares fica para a próxima pizza.</p>',
            ],
          ],
        ],
      },
    ],
  },
  {
    // The app looks for these exact names.
    name: ['Alérgenos', 'Alergenos'],
    sections: [
      {
        name: ['Ingredientes', 'Ingredientes'],
        articles: [
          [
            ['Tabla de alérgenos', 'Tabela de alergénios'],
            [
              `<p>Alérgenos de cada pizza:</p>\n${getAllergensTable(
                ['Producto', 'Contiene'],
                ['Gluten', 'Lácteos', 'Soja', 'Huevo', 'Frutos secos', 'Mostaza'],
                [
                  ['Pepperoni', 'Sí', 'Sí', 'Trazas', 'No', 'No', 'Trazas'],
                  ['Cuatro Quesos', 'Sí', 'Sí', 'No', 'No', 'Trazas', 'No'],
                ],
              )}\n<p>Más detalles en <a href="https://www.crustline.example/alergenos">nuestra web</a>.</p>`,
              `<p>Alergénios de cada pizza:</p>\n${getAllergensTable(
                ['Produto', 'Contém'],
                ['Glúten', 'Lacticínios', 'Soja', 'Ovo', 'Frutos secos', 'Mostarda'],
                [
                  ['Pepperoni', 'Sim', 'Sim', 'Vestígios', 'Não', 'Não', 'Vestígios'],
                  ['Quatro Queijos', 'Sim', 'Sim', 'Não', 'Não', 'Vestígios', 'Não'],
                ],
              )}\n<p>Mais detalhes no <a href="https://www.crustline.example/alergenos">nosso site</a>.</p>`,
            ],
          ],
          [
            ['¿Hay masa sin gluten?', 'Há massa sem glúten?'],
            [
              '<p>Todavía no. Nuestras cocinas trabajan con harina de trigo.</p>',
              '<p>Ainda não. As nossas cozinhas trabalham com farinha de trigo.</p>',
            ],
          ],
        ],
      },
      {
        name: ['Dietas', 'Dietas'],
        articles: [
          [
            ['Opciones vegetarianas', 'Opções vegetarianas'],
            [
              '<p>Busca la hoja verde junto a cada pizza del menú.</p>',
              '<p>Procura a folha verde junto a cada pizza do menu.</p>',
            ],
          ],
          [
            ['Opciones veganas', 'Opções veganas'],
            [
              '<p>Pide la Vegetariana sin queso, o arma la tuya.</p>',
              '<p>Pede a Vegetariana sem queijo, ou monta a tua.</p>',
            ],
          ],
        ],
      },
    ],
  },
];

/** Found by searching, although its section isn't listed. */
const UNLISTED: SeedArticle = [
  ['Promoción de aniversario', 'Promoção de aniversário'],
  ['<p>Una pizza de regalo. Terminó en marzo.</p>', '<p>Uma pizza de oferta. Terminou em março.</p>'],
];

const toArticle = (code: CountryCode, id: number, sectionId: number, [title, body]: SeedArticle): Article => ({
  id,
  section_id: sectionId,
  title: translate(code, title),
  body: translate(code, body),
});

/** A help centre's IDs have twelve digits and more. */
const ID = 360_000_000_000;

/** Three categories with two sections of two articles each, and one article outside them. */
export const seedHelp = (code: CountryCode) => {
  const categories = CATEGORIES.map(({name}, index) => ({id: ID + index + 1, name: translate(code, name)}));
  const seeded = CATEGORIES.flatMap(({sections}, index) =>
    sections.map((section, position) => ({
      ...section,
      id: ID + 10 * (index + 1) + position,
      category_id: ID + index + 1,
    })),
  );
  const sections = seeded.map(({id, category_id, name}) => ({id, category_id, name: translate(code, name)}));
  const articles = seeded.flatMap(({id, articles: pair}) =>
    pair.map((article, position) => toArticle(code, ID + 10 * (id - ID) + position, id, article)),
  );
  return {categories, sections, articles: [...articles, toArticle(code, ID + 999, ID + 99, UNLISTED)]};
};
