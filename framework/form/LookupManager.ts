import type { TreeFields } from '#/framework/components/list/sections';
import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import { isNothing } from '#/framework/core/values/isNothing';
import type { Collection } from '#/framework/data/Collection';
import type { Row } from '#/framework/data/entity';
import type { Model } from '#/framework/data/Model';
import { Params } from '#/framework/data/Params';
import { queryHelper } from '#/framework/data/queryHelper';
import { Where } from '#/framework/data/Where';
import { alert } from '#/framework/runtime/overlays/Alert5';

/** Which fields a chosen row fills, each with the row's own field. */
type ReturnFields = Record<string, string>;

interface Column {
  name: string;
  label?: string;
}

/** Where a field's value comes from: rows of another entity, which the server knows by the field's name. */
export interface Lookup {
  returnFields: ReturnFields;
  /** The rows themselves, when the server need not be asked. */
  rows?: Row[];
  /** The row's field that members read, when another one is stored. */
  label?: string;
  /** What the list shows of a row, in place of its name. */
  columns?: Column[];
  /** The fields in which a searched text may stand. Without them there is no search. */
  searchFields?: Column[];
  /** What the offered rows must meet: values, or a condition that may depend on the record. */
  where?: Row | Where | ((store: Collection, row?: Row) => Row | Where);
  /** The fields that tell which row belongs under which, for lists with headings. */
  tree?: TreeFields;
  /** The list opens as a page of its own, or as a sheet. */
  popType?: 'dropDown' | 'popUp';
  /** Several rows can be chosen; the fields hold their values with commas between … */
  multiSelect?: boolean;
  /** … or each row gives a record: the first one fills the current record, the others are added. */
  addRecord?: boolean;
  /** Before rows become records, all records but the first are removed. */
  clearDataSource?: boolean;
  /** Fields whose values together may stand in one record only. */
  uniqueFields?: string[];
  /** Chosen rows are fetched again with their own child rows, found by these fields of theirs. */
  withChildren?: { keys: string[]; children: Record<string, { target: string; returnFields: ReturnFields }> };
  /** A typed text must be in the list. Without this any is taken. */
  checkValid?: boolean;
  /** The server's own data set that the rows are read from. */
  entityDs?: string;
  /** The fields of that data set, each with its name in `where`: conditions are sent under the data set's names. */
  entityDsReturnFields?: Record<string, string>;
}

interface LookupOwner {
  readonly field: string;
  readonly store?: Collection;
  readonly record?: Model;
  /** Fills the current record. */
  write(values: Row): void;
  /** Tells the page before and after a choice. Its handler of 'lookupbeforeupdate' can set `cancel` on the manager. */
  fire(event: string, manager: LookupManager, values: Row | Row[], record?: Model): void;
}

export const pageLength = 20;
/** The length of a page that has all rows, where they are needed together. */
export const wholeLength = 1000;

/** Finds the rows that a field offers, and brings what is chosen into the field's data set. */
export class LookupManager {
  /** Set by a page to keep its records as they are. */
  cancel = false;

  /** Without a lookup of its own it has that of the field's definition. */
  constructor(
    private readonly owner: LookupOwner,
    private readonly given?: Lookup,
  ) {}

  private get store() {
    return this.owner.store!;
  }

  /** A definition can also name plain `choices`. */
  get lookup(): Lookup {
    if (this.given) return this.given;
    const { field } = this.owner;
    const { lookup, choices = [], multiSelect } = this.store.getField(field)!;
    const rows = choices.map((text: string) => ({ text }));
    return lookup ?? { returnFields: { [field]: 'text' }, rows, multiSelect, popType: 'dropDown', checkValid: true };
  }

  /** The rows' field that becomes the value, and the one that is read. */
  get source() {
    return this.lookup.returnFields[this.owner.field];
  }

  get label() {
    return this.lookup.label ?? this.source;
  }

  /** A field without choices says so to whoever builds the page. */
  checkSetup() {
    const { field } = this.owner;
    const definition = this.store.getField(field);
    if (!definition?.lookup && !definition?.choices) alert(t('common_hint'), t('Lookup_hintNotConfig', { field }));
  }

  // Finding

  /** A page of the rows in which the text stands. */
  async query(text = '', page = 1, size = pageLength): Promise<Row[]> {
    const { rows, searchFields = [{ name: this.label }] } = this.lookup;
    if (rows) {
      const found = rows.filter((row) => searchFields.some(({ name }) => String(row[name] ?? '').includes(text)));
      return found.slice((page - 1) * size, page * size);
    }
    const search = new Where({ join: 'or' });
    if (text) for (const { name } of searchFields) search.like(name, text);
    return this.ask(search, page, size);
  }

  /** The rows with the names in the text. Where several can be chosen, commas separate them, and all must be found. */
  async find(text: string): Promise<Row[]> {
    const { label } = this;
    const { rows, multiSelect } = this.lookup;
    const names = (multiSelect ? text.split(/[,，]/) : [text]).map((name) => name.trim());
    const search = new Where();
    if (multiSelect) search.in(label, names);
    else search.eq(label, names[0]);
    const found = rows?.filter((row) => names.includes(String(row[label]))) ?? (await this.ask(search, 1, names.length));
    const isThere = (name: string) => found.some((row) => String(row[label]) === name);
    return !multiSelect || names.every(isThere) ? found : [];
  }

  private async ask(search: Where, page: number, size: number, zcQuery = false): Promise<Row[]> {
    const { store } = this;
    const { field, record } = this.owner;
    const { entityDs, entityDsReturnFields = {} } = this.lookup;
    const given = this.conditionFor(record?.data);
    const nameOf = (field: string) => Object.keys(entityDsReturnFields).find((name) => entityDsReturnFields[name] === field);
    const all = new Where();
    if (given instanceof Where) all.addWhere(given);
    else for (const [name, value] of Object.entries(given)) all.addValue(nameOf(name) ?? name, value);
    if (search.items.length) all.addWhere(search);
    all.setPage(page, size);
    const param = new Params({ where: all, zcQuery });
    const options = { request, url: uriconfig.queryUrl, extParam: { __searchField: field, ...(entityDs && { __entityDs: entityDs }) } };
    const { dataPack } = await queryHelper.query(param, store.modelFile, store.funcPath, options);
    return dataPack.rows;
  }

  private conditionFor(row?: Row) {
    const { where = {} } = this.lookup;
    if (typeof where !== 'function') return where;
    try {
      return where(this.store, row);
    } catch (error) {
      alert(t('common_hint'), failureText(error) ?? String(error));
      throw error;
    }
  }

  // Choosing

  /** What a row brings into the record: rows that bring the same are one choice. */
  keyOf(row: Row) {
    const { returnFields, withChildren } = this.lookup;
    return JSON.stringify([...Object.values(returnFields), ...(withChildren?.keys ?? [])].map((name) => String(row[name] ?? '')));
  }

  /** The rows that the record holds already, with commas between their values. They are ticked when the list opens. */
  get present(): Row[] {
    const { returnFields, multiSelect, addRecord, withChildren } = this.lookup;
    const { data = {} } = this.owner.record ?? {};
    const valuesOf = (target: string) => String(data[target] ?? '').split(',');
    if (!multiSelect || addRecord || withChildren || isNothing(data[this.owner.field])) return [];
    return valuesOf(this.owner.field).map((_value, index) =>
      Object.fromEntries(Object.entries(returnFields).map(([target, source]) => [source, valuesOf(target)[index]])),
    );
  }

  /** Brings the rows into the data set. Answers whether it has. */
  async choose(rows: Row[]): Promise<boolean> {
    const { withChildren, addRecord, multiSelect } = this.lookup;
    const chosen = withChildren && rows.length ? await this.fetchChildren(rows) : rows;
    if (!chosen) return false;
    if (addRecord && chosen.length) return this.addRecords(chosen);
    const values = multiSelect ? this.joined(chosen) : this.valuesOf(chosen[0] ?? {});
    if (!this.isPermitted(values)) return false;
    this.owner.write(values);
    this.owner.fire('lookupafterupdate', this, values, this.owner.record);
    return true;
  }

  private isPermitted(values: Row | Row[]) {
    this.cancel = false;
    this.owner.fire('lookupbeforeupdate', this, values, this.owner.record);
    return !this.cancel;
  }

  private valuesOf(row: Row): Row {
    const own = translate(row, this.lookup.returnFields);
    for (const [name, { target, returnFields }] of Object.entries(this.lookup.withChildren?.children ?? {})) {
      own[target] = (row[name] ?? []).map((child: Row) => translate(child, returnFields));
    }
    return own;
  }

  private joined(rows: Row[]): Row {
    const join = (source: string) => rows.map((row) => row[source] ?? '').join(',') || null;
    return Object.fromEntries(Object.entries(this.lookup.returnFields).map(([target, source]) => [target, join(source)]));
  }

  private async fetchChildren(rows: Row[]) {
    const { keys } = this.lookup.withChildren!;
    if (rows.some((row) => keys.some((key) => isNothing(row[key])))) {
      return void alert(t('common_hint'), `${this.store.desc}:${t('Lookup_hintNumberFieldNull')}`);
    }
    const search = new Where({ join: 'or' });
    for (const row of rows) {
      const one = new Where();
      for (const key of keys) one.eq(key, row[key]);
      search.addWhere(one);
    }
    const found = await this.ask(search, -1, -1, true);
    if (found.length) return found;
    alert(t('common_hint'), t('Lookup_hintZcQueryResultEmpty', { name: this.store.desc }));
  }

  private addRecords(rows: Row[]) {
    const { store } = this;
    const records = rows.map((row) => this.valuesOf(row));
    if (!this.areUnique(records) || !this.isPermitted(records)) return false;
    if (this.lookup.clearDataSource) for (const record of store.allRecords().slice(1)) store.remove(record);
    const [first, ...others] = records;
    const current = this.owner.record;
    if (current) current.set(first, { childrenClear: true });
    store.add(current ? others : records);
    this.owner.fire('lookupafterupdate', this, records, this.owner.record);
    return true;
  }

  /** Whether no record has these values yet. The one that the first row is about to fill does not count. */
  private areUnique(records: Row[]) {
    const { uniqueFields, clearDataSource } = this.lookup;
    const { store } = this;
    const { record } = this.owner;
    if (!uniqueFields?.length) return true;
    const keyOf = (row: Row) => JSON.stringify(uniqueFields.map((name) => row[name] ?? null));
    const others = clearDataSource ? [] : store.allRecords().filter((other) => other !== record);
    const taken = new Set(others.map((other) => keyOf(other.values)));
    for (const key of records.map(keyOf)) {
      if (taken.has(key)) {
        const labels = uniqueFields.map((name) => store.getField(name)?.label ?? name);
        alert(t('common_hint'), t('Lookup_hintUniqueFieldsValidate', { fields: `${labels.join(',')}${key}` }));
        return false;
      }
      taken.add(key);
    }
    return true;
  }
}

const translate = (row: Row, returnFields: ReturnFields): Row =>
  Object.fromEntries(Object.entries(returnFields).map(([target, source]) => [target, row[source] ?? null]));
