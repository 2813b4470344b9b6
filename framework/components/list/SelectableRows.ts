import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';

export interface SelectionProps {
  singleSelect?: boolean;
  multiSelect?: boolean;
  selectEnable?: boolean | ((record: ListRecord) => boolean);
  /** Chosen rows are known by this field's value: their ids change with each load. */
  selectedCheckField?: string;
  /** Where the mark of a chosen row lies over it: 44 points at this edge. */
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

  /** The ids of the chosen records, or what `selectedCheckField` says of them. */
  get selectedItemIds() {
    return this.selected;
  }

  set selectedItemIds(ids: string[]) {
    this.selected = [...ids];
    for (const cell of this.cells) cell.showSelection();
  }

  /** Chooses these and no others, without a word to the page. */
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

  /** In a single selection the record becomes the one. In a multiple one it does as asked, or else turns over. */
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

  /** In the order in which they were chosen. */
  getSelectedData(): any[] {
    const rows = new Map(this.records.map((record) => [this.keyOf(record), record.data]));
    return this.selected.filter((key) => rows.has(key)).map((key) => rows.get(key));
  }

  /** The records that this is the key of: an id, or a value of `selectedCheckField`. */
  getModelWithSelectedFieldVal(key: string) {
    return this.records.filter((record) => this.keyOf(record) === key);
  }
}
