import { openDatabase } from './core/database';
import { loadModules } from './core/modules';
import { makePlans } from './core/plan';

/** `npx tsx server/unfed.ts GouWuChe` lists the fields that no table feeds: they answer null. */
const [, , part = ''] = process.argv;
const { views } = await loadModules();
for (const { view, columns } of makePlans(openDatabase(':memory:', () => {}), views).values()) {
  const unfed = Object.values(columns).filter(({ name, sql }) => sql === 'null' && !(name in (view.parameters ?? {})));
  if (view.entity.modelFile.includes(part)) console.log(view.entity.entityid, ...unfed.map(({ name }) => name));
}
