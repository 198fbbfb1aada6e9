// As in a phone's bundle, which holds every screen, `import()` only resolves to a module that is already there.
module.exports = ({template}) => ({
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type !== 'Import') return;
      path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${path.node.arguments[0]}))`);
    },
  },
});
