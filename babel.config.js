/**
 * In browsers, each screen is a separate file, which is downloaded when the user first opens the screen. For this, the
 * plugin changes `definePage(() => require('./Item'))` in the page indexes to `definePage(() => import('./Item'))`.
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
