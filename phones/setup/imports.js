/** Node cannot load a part of the app later, as `import()` does on phones: here it is required at that moment. */
module.exports = ({ template }) => {
  const required = template.expression(`Promise.resolve().then(() => {
    const part = require(PART);
    return part && part.__esModule ? part : { ...part, default: part };
  })`);
  return {
    visitor: {
      Import({ parentPath }) {
        if (parentPath.isCallExpression()) parentPath.replaceWith(required({ PART: parentPath.node.arguments[0] }));
      },
    },
  };
};
