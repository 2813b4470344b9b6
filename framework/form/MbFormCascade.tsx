import { CascadeModal, type TreeNode } from '#/framework/components/picker/CascadeModal';
import type { Row } from '#/framework/data/entity';
import { inForm } from '#/framework/form/inForm';
import { PickedField } from '#/framework/form/PickedField';
import { loadTree } from '#/framework/form/tree';

interface CascadeProps {
  /** The fields that hold the names of the levels, from the top down, and those that hold their keys. */
  pathLabels?: string[];
  pathIds?: string[];
  /** The field that takes the key of the chosen node. */
  pathId?: string;
  /** The field holds the name of the chosen node alone, not the whole path. */
  checkStrictly?: boolean;
}

/** One node of the tree that the record's definition names for the field. */
class CascadeField extends PickedField<CascadeProps> {
  /** The nodes of the last choice, which know their keys. */
  private chain: TreeNode[] = [];

  componentDidMount() {
    super.componentDidMount();
    // Here by the time the member wants it; a failure counts only then.
    if (!this.isReadonly) this.load().catch(() => {});
  }

  private load = () => loadTree(this.definition!.tree, this.store?.funcPath);

  protected get fields() {
    return [...super.fields, ...(this.props.pathLabels ?? [])];
  }

  /** Counties of several cities share a name: only the levels together say which one it is. */
  private get path(): string[] {
    const { data = {} } = this.record ?? {};
    const { pathLabels } = this.props;
    return pathLabels ? pathLabels.map((level) => data[level]).filter(Boolean) : super.text.split('/');
  }

  protected get text() {
    return this.path.join('/') || super.text;
  }

  /** Every level is written anew. Where the tree has fewer, the last one stands for those below it. */
  protected valuesFor(path: string | null): Row {
    const { pathLabels = [], pathIds = [], pathId, checkStrictly } = this.props;
    const names = path?.split('/') ?? [];
    const chain = names.map((name, level) => (this.chain[level]?.name === name ? this.chain[level] : { name, id: null }));
    const at = (level: number) => chain[level] ?? chain.at(-1);
    return {
      ...super.valuesFor(checkStrictly ? (at(Infinity)?.name ?? null) : path),
      ...Object.fromEntries(pathLabels.map((field, level) => [field, at(level)?.name ?? null])),
      ...Object.fromEntries(pathIds.map((field, level) => [field, at(level)?.id ?? null])),
      ...(pathId && { [pathId]: at(Infinity)?.id ?? null }),
    };
  }

  protected press() {
    CascadeModal.show({
      title: this.title,
      load: this.load,
      path: this.path,
      onSelectValue: (chain) => {
        this.chain = chain;
        this.onEndEditing(chain.map(({ name }) => name).join('/'));
      },
    });
  }
}

/** A place in a tree, such as province, city and county. */
export const MbFormCascade = inForm(CascadeField);
