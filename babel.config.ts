import type { ConfigAPI, PluginObj, types as Types } from '@babel/core';

/**
 * A page's place is its name: writes the file's path into the declaration that the file exports. What only looks like a
 * page is refused: it would open without handlers and data.
 */
function pagePaths({ types: t }: { types: typeof Types }): PluginObj {
  return {
    name: 'page-paths',
    visitor: {
      Program(file, { filename = '' }) {
        const [, viewPath] = /.*\/pages\/(.+\/view\/[^/]+)\.tsx$/.exec(filename.replaceAll('\\', '/')) ?? [];
        if (!viewPath) return;
        const declaration = file.node.body.find((statement) => t.isExportDefaultDeclaration(statement))?.declaration;
        const isPage = t.isCallExpression(declaration) && t.isIdentifier(declaration.callee, { name: 'page' });
        const [page] = isPage ? declaration.arguments : [];
        if (!t.isObjectExpression(page)) throw file.buildCodeFrameError('A page file says "export default page({ … })".');
        page.properties.push(t.objectProperty(t.identifier('viewPath'), t.stringLiteral(`pelv/${viewPath}`)));
      },
    },
  };
}

/** The app scales its texts itself (`DefaultTheme.getSize`): they do not follow the phone's own setting as well. */
const ownFontScale = ({ types: t }: { types: typeof Types }): PluginObj => ({
  name: 'own-font-scale',
  visitor: {
    JSXOpeningElement({ node }) {
      const name = t.isJSXMemberExpression(node.name) ? node.name.property : node.name;
      if (!t.isJSXIdentifier(name) || !['Text', 'TextInput'].includes(name.name)) return;
      // It comes first, so that what the text itself says replaces it.
      node.attributes.unshift(
        t.jsxAttribute(t.jsxIdentifier('allowFontScaling'), t.jsxExpressionContainer(t.booleanLiteral(false))),
      );
    },
  },
});

/** The preset takes `declare` members, which only tell a type, for a mistake. */
const declaredMembers = (): PluginObj => ({
  name: 'declared-members',
  visitor: {
    Class({ node: { body } }) {
      body.body = body.body.filter((member) => !('declare' in member && member.declare));
    },
  },
});

export default (api: ConfigAPI) => {
  api.cache.forever();
  return { presets: ['babel-preset-expo'], plugins: [pagePaths, ownFontScale, declaredMembers] };
};
