import type { TreeNode } from '#/framework/components/picker/CascadeModal';
import { uriconfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';
import type { Entity, Row } from '#/framework/data/entity';
import { queryHelper } from '#/framework/data/queryHelper';

/** An entity whose rows name their parents. */
interface TreeSource {
  model: Entity;
  /** The fields that hold a row's key, its parent's key and its name. */
  id: string;
  pid: string;
  label: string;
}

const isRoot = (parent: unknown) => ['', '-1'].includes(String(parent));

/** The top level. Rows keep their order; one whose parent is not among them is left out. */
export function buildTree(rows: Row[], { id, pid, label }: Omit<TreeSource, 'model'>): TreeNode[] {
  const nodes = rows.map((row): TreeNode => ({ name: row[label], id: row[id], children: [] }));
  const byKey = new Map(rows.map((row, index) => [String(row[id]), nodes[index]]));
  return nodes.filter((node, index) => {
    const parent = rows[index][pid];
    if (!isRoot(parent)) byKey.get(String(parent))?.children.push(node);
    return isRoot(parent);
  });
}

/** Each tree is loaded once in the app's run. */
const loaded = new Map<string, Promise<TreeNode[]>>();

export function loadTree({ model, ...names }: TreeSource, funcPath?: string) {
  const { modelFile } = model;
  if (!loaded.has(modelFile)) {
    const all = { $pageIndex: -1, $pageSize: -1 };
    const asked = queryHelper.query(all, modelFile, funcPath, { request, url: uriconfig.queryUrl });
    const tree = asked.then(({ dataPack }) => buildTree(dataPack.rows, names));
    tree.catch(() => loaded.delete(modelFile));
    loaded.set(modelFile, tree);
  }
  return loaded.get(modelFile)!;
}
