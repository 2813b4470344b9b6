import { TagsControl } from '#/framework/components/choice/TagsControl';
import type { Row } from '#/framework/data/entity';

interface ConditionProps {
  /** The rows to choose from, without a data set. */
  dataSource?: Row[];
  displayField: string;
  /** Tells the rows apart. Without it, or where it is empty, the text does. */
  valueField?: string;
  canMutilSelect?: boolean;
  /** "全部" comes first, and excludes the others. */
  showAllSelect?: boolean;
  /** With the chosen values and their rows, or with the one that is chosen. */
  valueDidChange?: (values: any, rows: any) => void;
}

/** One group of conditions under its title. */
export class MbConditionSelection extends TagsControl<ConditionProps> {
  protected get settings() {
    const { dataSource: rows, displayField: titleField, valueField, canMutilSelect: multiSelect, showAllSelect: hasAll } = this.props;
    return { rows, titleField, valueField, multiSelect, hasAll };
  }

  protected report() {
    const { selectedItems, selectedRows } = this;
    if (this.props.canMutilSelect) this.fire('valueDidChange', selectedItems, selectedRows);
    else this.fire('valueDidChange', selectedItems[0] ?? null, selectedRows[0] ?? {});
  }
}
