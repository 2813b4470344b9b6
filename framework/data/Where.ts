import { Paged } from './Paged';
import { timeText } from './values';

declare global {
  /** A project may set the comparison of conditions that name none. Without this setting it is "eq". */
  var KOVUI_SETTING: { queryOperate?: string } | undefined;
}

interface ConditionOptions {
  name?: string;
  value?: unknown;
  dataType?: string;
  sign?: string;
  tablefilter?: any;
}

/** One condition: a field, a comparison and its value. */
export class WhereCondition {
  readonly className = 'WhereCondition';
  enabled = true;
  sign = 'eq';
  name = '';
  dataType = 'dbString';
  tablefilter: any = false;
  value: any;

  constructor({ name, value, dataType, sign, tablefilter }: ConditionOptions = {}) {
    this.setValue(name, value, dataType, sign, tablefilter);
  }

  setValue(name = '', value?: unknown, dataType = 'dbString', sign = 'eq', tablefilter?: any) {
    Object.assign(this, { name, value, dataType, sign, tablefilter: tablefilter ?? false, enabled: true });
  }

  /** The value as the server reads it. */
  getValue() {
    const { sign, name, tablefilter, dataType, value } = this;
    return { sign, name, tablefilter, dataType, value, enabled: true };
  }
}

/** A tree as configurations describe it and as it travels to the server. */
export interface WhereData {
  join?: string;
  items?: (WhereData | (ConditionOptions & Record<string, any>))[] | null;
}

type AddCondition = (name: string, value?: unknown, dataType?: string, isCover?: boolean, tablefilter?: any) => void;

/** The operations that add a condition, and the sign that each gives it. */
const signs = {
  eq: 'eq', equal: 'eq', add: 'eq', _addEqual: 'eq',
  noteq: 'noteq', _addNotEqual: 'noteq',
  gt: 'gt', _addGreaterThan: 'gt',
  gteq: 'gteq', _addGreaterThanAndEqual: 'gteq',
  lt: 'lt', _addLessThan: 'lt',
  lteq: 'lteq', _addLessThanAndEqual: 'lteq',
  _addLike: 'like',
  leftLike: 'likeLeft', _addLeftLike: 'likeLeft',
  rightLike: 'likeRight', _addRightLike: 'likeRight',
  inRange: 'inRange', outRange: 'outRange',
  between: 'between',
  def: undefined,
} as const;

/** Whether an operation adds a condition: a link may name any other, such as "constructor". */
export const addsCondition = (operation: string) =>
  Object.hasOwn(signs, operation) || /^(like|in|notIn|_add[A-Z]\w+)$/.test(operation);

/** The types of these operations. The class below gets them, and has the other operations. */
const WithShortcuts = Paged as new () => Paged & Record<keyof typeof signs, AddCondition>;

/** A condition tree: conditions and further trees, joined by "and" or "or". */
export class Where extends WithShortcuts {
  readonly className = 'Where';
  join: string;
  items: (WhereCondition | Where)[] = [];

  constructor(
    options: { join?: string; junction?: string; criterionData?: WhereData | string } = {},
    /** The arguments for functions that stand as values in a configured tree. */
    readonly params: unknown[] = [],
  ) {
    super();
    this.join = options.junction || options.join || 'and';
    if (options.criterionData) this.setCriterionData(options.criterionData);
  }

  /** Conditions from the values of fields: `Where.of({ Fstate: ['2', '3'], Fgift: false })`. Undefined is no condition. */
  static of(values: Record<string, unknown>) {
    const where = new Where();
    for (const [name, value] of Object.entries(values)) if (value !== undefined) where.addValue(name, value);
    return where;
  }

  setValue(join = 'and', items?: Where['items'] | null) {
    this.join = join;
    this.items = items ?? [];
  }

  setWhereData(join?: string, items?: Where['items'] | null) {
    this.setValue(join, items);
  }

  /** Reads a configured tree, or its JSON text. */
  setCriterionData(data: WhereData | string) {
    const { join, items }: WhereData = (typeof data === 'string' ? JSON.parse(data) : data) ?? {};
    this.join = join || 'and';
    this.recursiveSetCriteria(this, items);
  }

  recursiveSetCriteria(target: Where, entries?: WhereData['items']) {
    target.items = [];
    for (const entry of (entries ?? []) as any[]) {
      if (entry.join) {
        const group = new Where({ join: entry.join }, this.params);
        this.recursiveSetCriteria(group, entry.items);
        target.addWhere(group);
      } else if (entry.sign) {
        const value = typeof entry.value === 'function' ? this.filterValue(entry.value) : entry.value;
        target.addCondition(fieldName(entry.name), value, entry.dataType, entry.sign, false, entry.tablefilter);
      }
    }
  }

  filterValue(operation: (...params: any[]) => unknown) {
    return operation.apply(this, this.params);
  }

  /** Adds a tree or a condition, unless an equal one is there. */
  addWhere(item?: Where | WhereCondition | null) {
    if (!item) return;
    const text = JSON.stringify(item);
    if (!this.items.some((other) => JSON.stringify(other) === text)) this.items.push(item);
  }

  /** `isCover` changes the field's condition at the top of this tree, when there is one. */
  addCondition(name: string, value?: any, dataType?: string, sign?: string, isCover?: boolean, tablefilter?: any) {
    if (value === undefined || value === null || value === 'null') sign = 'isnull';
    if (sign === 'isnull') value = 'null';
    sign ||= globalThis.KOVUI_SETTING?.queryOperate || 'eq';
    if (typeof value === 'function') value = value();
    value = withTimeTexts(value);
    if ((sign === 'in' || sign === 'notIn') && value && !Array.isArray(value)) value = String(value).split(',');

    const present = isCover && this.items.find((item) => 'name' in item && item.name === name);
    if (present) Object.assign(present, { value, tablefilter, dataType: dataType || 'dbString', sign });
    else this.items.push(new WhereCondition({ name, value, dataType: dataType || undefined, sign, tablefilter }));
  }

  /** The fourth argument is not used. */
  like(name: string, value?: unknown, dataType?: string, _unused?: any, isCover?: boolean, tablefilter?: any) {
    this.addCondition(name, value, dataType, 'like', isCover, tablefilter);
  }

  /**
   * The field's value is one of the list, which can be a text with commas.
   * Beware: an empty list adds no condition, so that every row passes. Test for it before you ask.
   */
  in(name: string, value: any, dataType?: string, isCover?: boolean, tablefilter?: any) {
    this.addList('in', name, value, dataType, isCover, tablefilter);
  }

  notIn(name: string, value: any, dataType?: string, isCover?: boolean, tablefilter?: any) {
    this.addList('notIn', name, value, dataType, isCover, tablefilter);
  }

  _addArray(...condition: Parameters<Where['in']>) {
    this.in(...condition);
  }

  _addNotIn(...condition: Parameters<Where['in']>) {
    this.notIn(...condition);
  }

  private addList(sign: string, name: string, value: any, dataType?: string, isCover?: boolean, tablefilter?: any) {
    const list = typeof value === 'string' ? value.split(',') : value;
    if (Array.isArray(list) && !list.length) return;
    this.addCondition(name, list, dataType, sign, isCover, tablefilter);
  }

  _addIsNull(name: string, _value?: unknown, dataType?: string, isCover?: boolean, tablefilter?: any) {
    this.addCondition(name, 'null', dataType, 'isnull', isCover, tablefilter);
  }

  _addIsNotNull(name: string, _value?: unknown, dataType?: string, isCover?: boolean, tablefilter?: any) {
    this.addCondition(name, '', dataType, 'isnotnull', isCover, tablefilter);
  }

  /** The condition that suits a plain value: a span of two dates, one of a list, or equality. */
  addValue(name: string, value: unknown) {
    if (!Array.isArray(value)) this.def(name, value);
    else if (value[0] instanceof Date) this.between(name, [value[0], value.at(-1)].map(timeText).join('到'));
    else this.in(name, value);
  }

  getItemByIndex(index: number) {
    return this.items[index];
  }

  deleteItemByIndex(index: number) {
    this.items.splice(index, 1);
  }

  /** The first condition on that field, groups included. */
  getConditionByKey(name: string): WhereCondition | null {
    return this.conditions().find((condition) => condition.name === name) ?? null;
  }

  /** Every condition of the tree, in its order. */
  conditions(): WhereCondition[] {
    return this.items.flatMap((item) => (item instanceof Where ? item.conditions() : item));
  }

  /** Dissolves the groups: all conditions stand side by side. */
  setCustomWhere(join = 'and') {
    const flat = new Where({ join });
    for (const { name, value, dataType, sign, tablefilter } of this.conditions()) {
      flat.addCondition(name, value, dataType, sign, false, tablefilter);
    }
    this.setValue(join, flat.items);
  }

  /** A copy that can be added to without touching this tree. */
  copy(): Where {
    const copy = new Where({ join: this.join }, this.params);
    copy.items = this.items.map((item) => (item instanceof Where ? item.copy() : new WhereCondition(item)));
    if (this.isPaging()) copy.setPage(this.pageNum!, this.pageSize!);
    return copy;
  }

  /** Null for a tree without items; nested trees without items are left out. */
  toJSON(): WhereData | null {
    if (!this.items.length) return null;
    const items = this.items.map((item) => (item instanceof Where ? item.toJSON() : item.getValue()));
    return { join: this.join, items: items.filter((item) => item !== null) };
  }

  getData() {
    return this.toJSON();
  }

  toStr() {
    return JSON.stringify(this);
  }
}

for (const [operation, sign] of Object.entries(signs) as [keyof typeof signs, string][]) {
  Where.prototype[operation] = function (this: Where, name, value, dataType, isCover, tablefilter) {
    this.addCondition(name, value, dataType, sign, isCover, tablefilter);
  };
}

/** Configured trees may write a field as a reference to it: &[FNAME] or this.get('FNAME'). */
const fieldName = (reference: string) =>
  reference.replace('&[', '').replace(']', '').replace("this.get('", '').replace("')", '');

const withTimeTexts = (value: unknown): unknown =>
  value instanceof Date ? timeText(value) : Array.isArray(value) ? value.map(withTimeTexts) : value;
