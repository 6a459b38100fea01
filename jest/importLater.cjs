/** Turns `import('…')` into a promise of `require('…')`: Jest's own modules know no other way to load later. */
module.exports = ({ template }) => {
  const later = template.expression('Promise.resolve().then(() => require(SOURCE))');
  return {
    visitor: {
      ImportExpression: (path) => path.replaceWith(later({ SOURCE: path.node.source })),
      CallExpression(path) {
        if (path.node.callee.type !== 'Import') return;
        path.replaceWith(later({ SOURCE: path.node.arguments[0] }));
      },
    },
  };
};
