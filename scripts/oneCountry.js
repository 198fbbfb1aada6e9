const {countries} = require('../env/load');

const TEXTS_FILE = /[/\\]texts([/\\]|\.ts$)/;

const keyOf = ({key}) => key?.name;

/**
 * A Babel plugin that removes the other countries' entries from every text table, since a build shows only one country.
 * A table is an object literal with a key for each country, in a `texts.ts` or below a `texts` folder. Countries that
 * share texts must do so through a constant: `table.cl` is undefined in Spain's build.
 */
module.exports = (_api, {country}) => ({
  name: 'one-country',
  visitor: {
    ObjectExpression({node}, {filename}) {
      if (!TEXTS_FILE.test(filename)) return;
      const keys = node.properties.map(keyOf);
      if (!countries.every(code => keys.includes(code))) return;
      node.properties = node.properties.filter(entry => keyOf(entry) === country || !countries.includes(keyOf(entry)));
    },
  },
});
