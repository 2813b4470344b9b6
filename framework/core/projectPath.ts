/** A place in the project's tree as the server writes it: 'pelv.pro/APP.dir/ShouYe.moduledir/view.viewdir/ShouYe.mbv'. */
export function projectPath(module: string, kind: 'view' | 'dataset', file: string) {
  const folders = module.split('/');
  const name = folders.pop();
  const suffix = kind === 'view' ? 'viewdir' : 'datadir';
  return ['pelv.pro', ...folders.map((folder) => `${folder}.dir`), `${name}.moduledir`, `${kind}.${suffix}`, file].join('/');
}
