/** Babel plugin: Jest can't run `import(file)`, which loads a screen's code, so it becomes a promise of `require(file)`. */
module.exports = ({ template, types }) => {
  const promised = template.expression('Promise.resolve().then(() => require(FILE))');
  const replace = (path, file) => path.replaceWith(promised({ FILE: file }));
  return {
    visitor: {
      CallExpression: (path) => void (types.isImport(path.node.callee) && replace(path, path.node.arguments[0])),
      ImportExpression: (path) => void replace(path, path.node.source),
    },
  };
};
