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
  /** The field that records store, when that is not the name. */
  value?: string;
}

const isRoot = (parent: unknown) => ['', '-1'].includes(String(parent));

/** The top level of the tree. Rows keep their order; a row whose parent is missing is left out. */
export function buildTree(rows: Row[], { id, pid, label, value = label }: Omit<TreeSource, 'model'>): TreeNode[] {
  const nodes = rows.map((row): TreeNode => ({ name: row[label], id: row[id], value: String(row[value]), children: [] }));
  const byKey = new Map(rows.map((row, index) => [String(row[id]), nodes[index]]));
  return nodes.filter((node, index) => {
    const parent = rows[index][pid];
    if (!isRoot(parent)) byKey.get(String(parent))?.children.push(node);
    return isRoot(parent);
  });
}

/** The way down to a node: by the values of all levels, or by its own alone. */
export function chainTo(tree: TreeNode[], values: string[], isAlone = values.length === 1): TreeNode[] {
  const [value, ...below] = values;
  for (const node of tree) {
    const isMeant = node.value === value;
    if (isMeant && !below.length) return [node];
    const rest = isMeant || isAlone ? chainTo(node.children, isAlone ? values : below, isAlone) : [];
    if (rest.length) return [node, ...rest];
  }
  return [];
}

/** Each tree is loaded once in the app's run. */
const loaded = new Map<string, Promise<TreeNode[]>>();

export function loadTree({ model, ...names }: TreeSource, funcPath?: string) {
  const { modelFile } = model;
  const key = [modelFile, ...Object.values(names)].join();
  if (!loaded.has(key)) {
    const all = { $pageIndex: -1, $pageSize: -1 };
    const asked = queryHelper.query(all, modelFile, funcPath, { request, url: uriconfig.queryUrl });
    const tree = asked.then(({ dataPack }) => buildTree(dataPack.rows, names));
    tree.catch(() => loaded.delete(key));
    loaded.set(key, tree);
  }
  return loaded.get(key)!;
}
