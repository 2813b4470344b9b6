import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';

export interface SelectionProps {
  singleSelect?: boolean;
  multiSelect?: boolean;
  selectEnable?: boolean | ((record: ListRecord) => boolean);
  /** The field by which chosen rows are known, since their ids change with each load. */
  selectedCheckField?: string;
  /** The edge of a row where the mark of its choice lies, 44 points wide. */
  selectIconLocation?: 'left' | 'right';
  iconSelectedColor?: string;
  iconNormalColor?: string;
  onSelectedStateChanged?: (record: ListRecord, index: number) => void;
}

/** Base of a list whose rows can be chosen, one or several. Pages call its methods on the list. */
export abstract class SelectableRows<Props = {}> extends RowsControl<SelectionProps & Props> {
  /** The rows that are drawn at the moment. */
  readonly cells = new Set<MbListViewItem>();

  private selected: string[] = [];

  protected abstract get records(): ListRecord[];

  /** The ids of the chosen records, or their values of `selectedCheckField`. */
  get selectedItemIds() {
    return this.selected;
  }

  set selectedItemIds(ids: string[]) {
    this.selected = [...ids];
    for (const cell of this.cells) cell.showSelection();
  }

  /** Chooses these rows and no others, without running the page's handler. */
  setSelectedIds(ids: string[] = []) {
    this.selectedItemIds = this.props.multiSelect ? ids : ids.slice(0, 1);
  }

  /** Chooses every row that may be chosen, drawn or not. */
  selectAll() {
    this.selectedItemIds = this.records.filter(this.canSelect).map(this.keyOf);
  }

  canSelect = (record: ListRecord): boolean => {
    const { selectEnable = true } = this.props;
    return typeof selectEnable === 'function' ? selectEnable(record) : selectEnable;
  };

  unselectAll() {
    this.selectedItemIds = [];
  }

  private keyOf = ({ id, data }: ListRecord): string => {
    const { selectedCheckField } = this.props;
    return selectedCheckField ? data[selectedCheckField] : id;
  };

  isItemSelected(record: ListRecord) {
    return this.selected.includes(this.keyOf(record));
  }

  /** Chooses the record. In a multiple selection it is turned over, or made as asked. */
  selectItem(record: ListRecord, asked?: boolean) {
    const { multiSelect } = this.props;
    const isSelected = this.isItemSelected(record);
    const becomes = !multiSelect || (asked ?? !isSelected);
    if (becomes === isSelected) return;
    const key = this.keyOf(record);
    const others = multiSelect ? this.selected.filter((other) => other !== key) : [];
    this.selectedItemIds = becomes ? [...others, key] : others;
    this.fire('onSelectedStateChanged', record, this.records.indexOf(record));
  }

  /** The data of the chosen rows, in the order of choosing. */
  getSelectedData(): any[] {
    const rows = new Map(this.records.map((record) => [this.keyOf(record), record.data]));
    return this.selected.filter((key) => rows.has(key)).map((key) => rows.get(key));
  }

  /** The records that this is the key of: an id, or a value of `selectedCheckField`. */
  getModelWithSelectedFieldVal(key: string) {
    return this.records.filter((record) => this.keyOf(record) === key);
  }
}
