/**
 * In browsers, each screen is a file of its own, which is loaded when the screen is first opened: in the page indexes,
 * `definePage(() => require('./Item'))` becomes `definePage(() => import('./Item'))`.
 */
const loadScreensOnDemand = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (!path.get('callee').isIdentifier({ name: 'definePage' })) return;
      const body = path.get('arguments.0.body');
      if (body.isCallExpression() && body.get('callee').isIdentifier({ name: 'require' }))
        body.replaceWith(template.expression.ast`import(${body.node.arguments[0]})`);
    },
  },
});

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return { presets: ['babel-preset-expo'], plugins: isWeb ? [loadScreensOnDemand] : [] };
};
