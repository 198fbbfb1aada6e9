const {countries} = require('../env/load');

/** A Babel plugin. A build shows one country, so a table of texts keeps only that one and the others' words are dropped. */
module.exports = (_api, {country}) => ({
  visitor: {
    ObjectExpression(path, {filename}) {
      if (!/[/\\]texts([/\\]|\.ts$)/.test(filename)) return;
      const keys = path.node.properties.map(({key}) => key?.name);
      if (!countries.every(code => keys.includes(code))) return;
      path.node.properties = path.node.properties.filter(({key}) => key.name === country);
    },
  },
});
