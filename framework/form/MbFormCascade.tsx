import { CascadeModal, type TreeNode } from '#/framework/components/picker/CascadeModal';
import { t } from '#/framework/core/i18n';
import type { Row } from '#/framework/data/entity';
import { inForm } from '#/framework/form/inForm';
import { PickedField } from '#/framework/form/PickedField';
import { chainTo, loadTree } from '#/framework/form/tree';
import { refuse } from '#/framework/runtime/overlays/Alert5';

interface CascadeProps {
  /** The fields that hold the values of the levels, from the top down, and those that hold their keys. */
  pathLabels?: string[];
  pathIds?: string[];
  /** The fields that take the value and the key of the chosen node. */
  pathLabel?: string;
  pathId?: string;
  /** The field holds the value of the chosen node alone, not the whole path. */
  checkStrictly?: boolean;
}

/** One node of the tree that the record's definition names for the field. */
export class CascadeField extends PickedField<CascadeProps> {
  private tree: TreeNode[] = [];
  /** The nodes of the last choice, which know their keys. */
  private chain: TreeNode[] = [];

  componentDidMount() {
    super.componentDidMount();
    // The tree is loaded ahead, so that it is here when the member wants it. Only then a failure counts.
    if (this.source && (this.isNamed || !this.isReadonly)) this.queryData().catch(() => {});
  }

  protected checkSetup() {
    super.checkSetup();
    if (this.definition) this.checkSource();
  }

  private get source() {
    return this.definition?.tree;
  }

  /** Answers whether there is a tree. Without one, whoever builds the page reads so. */
  private checkSource() {
    if (!this.source) refuse(t('MbFormCascade_noTreeModel'));
    return !!this.source;
  }

  /** Whether members read another text than the stored one, which only the tree knows. */
  private get isNamed() {
    return !!this.source?.value && this.source.value !== this.source.label;
  }

  /** Loads the tree. */
  queryData = async () => {
    if (this.checkSource()) this.tree = await loadTree(this.source, this.store?.funcPath);
    if (this.isNamed) this.forceUpdate();
    return this.tree;
  };

  protected get fields() {
    return [...super.fields, ...(this.props.pathLabels ?? [])];
  }

  /** Counties of several cities share a name: only the levels together say which one it is. */
  private get path(): string[] {
    const { data = {} } = this.record ?? {};
    const { pathLabels } = this.props;
    return pathLabels ? pathLabels.map((level) => data[level]).filter(Boolean) : super.text.split('/');
  }

  private get names() {
    const nodes = chainTo(this.tree, this.path);
    return nodes.length ? nodes.map(({ name }) => name) : this.path;
  }

  /** The names from the top of the tree down to what is stored. */
  getPath() {
    return this.names.join('/');
  }

  protected get text() {
    const { path } = this;
    const names = this.isNamed ? this.names.slice(-path.length) : path;
    return names.join('/') || super.text;
  }

  /** Every level is written anew. Where the tree has fewer, the last one stands for those below it. */
  protected valuesFor(path: string | null): Row {
    const { pathLabels = [], pathIds = [], pathLabel, pathId, checkStrictly } = this.props;
    const values = path?.split('/') ?? [];
    const chain = values.map((value, level) => (this.chain[level]?.value === value ? this.chain[level] : { value, id: null }));
    const at = (level: number) => chain[level] ?? chain.at(-1);
    return {
      ...super.valuesFor(checkStrictly ? (at(Infinity)?.value ?? null) : path),
      ...Object.fromEntries(pathLabels.map((field, level) => [field, at(level)?.value ?? null])),
      ...Object.fromEntries(pathIds.map((field, level) => [field, at(level)?.id ?? null])),
      ...(pathLabel && { [pathLabel]: at(Infinity)?.value ?? null }),
      ...(pathId && { [pathId]: at(Infinity)?.id ?? null }),
    };
  }

  protected press() {
    this.showCascadeModal();
  }

  showCascadeModal() {
    if (!this.checkSource()) return;
    CascadeModal.show({
      title: this.title,
      load: this.queryData,
      path: this.names,
      onSelectValue: (chain) => {
        this.chain = chain;
        this.onEndEditing(chain.map(({ value }) => value).join('/'));
      },
    });
  }
}

/** A place in a tree, such as province, city and county. */
export const MbFormCascade = inForm(CascadeField);
