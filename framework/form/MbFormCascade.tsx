import { CascadeModal } from '#/framework/components/CascadeModal';
import type { Row } from '#/framework/data/entity';
import { inForm } from '#/framework/form/inForm';
import { PickedField } from '#/framework/form/PickedField';
import { loadTree } from '#/framework/form/tree';

interface CascadeProps {
  /** The fields that hold the names of the levels, from the top down. */
  pathLabels: string[];
}

/**
 * One node of the tree that the record's definition names for the field. A field that is no level itself holds the
 * whole path.
 */
class CascadeField extends PickedField<CascadeProps> {
  componentDidMount() {
    super.componentDidMount();
    // Here by the time the member wants it; a failure counts only then.
    if (!this.isReadonly) this.load().catch(() => {});
  }

  private load = () => loadTree(this.definition!.tree, this.store?.funcPath);

  protected get fields() {
    return [...super.fields, ...this.props.pathLabels];
  }

  /** Counties of several cities share a name: only the levels together say which one it is. */
  private get path(): string[] {
    const { data = {} } = this.record ?? {};
    return this.props.pathLabels.map((level) => data[level]).filter(Boolean);
  }

  protected get text() {
    return this.path.join('/') || String(this.getShownValue() ?? '');
  }

  /** Every level is written anew. Where the tree has fewer, the last name stands for those below it. */
  protected valuesFor(path: string | null): Row {
    const names = path?.split('/');
    const levels = this.props.pathLabels.map((level, index) => [level, names?.[index] ?? names?.at(-1) ?? null]);
    return { ...super.valuesFor(path), ...Object.fromEntries(levels) };
  }

  protected press() {
    CascadeModal.show({
      title: this.title,
      load: this.load,
      path: this.path,
      onSelectValue: (chain) => this.onEndEditing(chain.map(({ name }) => name).join('/')),
    });
  }
}

/** A place in a tree, such as province, city and county. */
export const MbFormCascade = inForm(CascadeField);
