import type { ConfigAPI, PluginObj, types as Types } from '@babel/core';

/** A page's place is its name: writes the file's path into the page class as `static viewPath`. */
function pagePaths({ types: t }: { types: typeof Types }): PluginObj {
  return {
    name: 'page-paths',
    visitor: {
      ExportDefaultDeclaration({ node }, { filename = '' }) {
        const [, module, name] = /\/pages\/(.+\/view)\/([^/]+)\.tsx$/.exec(filename.replaceAll('\\', '/')) ?? [];
        if (!name || !t.isClassDeclaration(node.declaration)) return;
        const viewPath = t.classProperty(t.identifier('viewPath'), t.stringLiteral(`pelv/${module}/${name}`));
        viewPath.static = true;
        node.declaration.body.body.unshift(viewPath);
      },
    },
  };
}

export default (api: ConfigAPI) => {
  api.cache.forever();
  return { presets: ['babel-preset-expo'], plugins: [pagePaths] };
};
