/*
 * Builds a data set's fields from describing rows, each combined with a configured template field.
 * The merge happens before the base constructor runs, because that constructor defines the fields
 * and may already set data and load. `loadDynamicConfig` repeats the merge later with freshly
 * queried rows, starting from the kept `rawFields`. Data rows can be pivoted by the configured
 * row, column and value fields, and the same names go into the save options.
 */
import { Collection } from './Collection';
import { deepCopy } from './copy';
import { withModel, type DataSetConfig } from './DataSetConfig';
import type { ContainerOptions, DataSetContainer } from './DataSetContainer';
import type { Row } from './entity';
import type { FieldDeclaration } from './fields';
import { rowToCol } from './pivot';
import { queryHelper, type Condition } from './queryHelper';

type Fields = Record<string, FieldDeclaration>;

/** The members of a field that a describing row can give, each from the column that `<member>Field` names. */
const described = [
  'label', 'dbtype', 'fileType', 'length', 'decimal', 'hidden', 'readonly', 'required', 'redundant', 'operate',
];

/** A data set whose fields are described by rows of another entity. */
export class DynamicCollection extends Collection {
  /**
   * The configured fields before any merge, so that reloading does not build on fields from
   * earlier describing rows.
   */
  private readonly rawFields: Fields;
  private readonly fixedFields: string[];

  constructor(config: DataSetConfig, options: ContainerOptions, container: DataSetContainer) {
    // `withModel` also takes `model` out, so the base's own call to it leaves the merged fields
    // alone. Without `viewItemId`, `exportData` passes undefined for it.
    const { viewItemId: _unused, ...full } = withModel(config);
    const rawFields = deepCopy(full.fields ?? {}) as Fields;
    super({ ...full, fields: mergeDynamicFields(full.dynamic!.data, full.dynamic!, rawFields) }, options, container);
    this.rawFields = rawFields;
    // Configured fields count as fixed, templates included, unless a describing row has replaced
    // one under the same name.
    this.fixedFields = Object.values(this.fields).filter((field) => !field.isDynamic).map((field) => field.name);
    const { rowField, colField, valField } = this.dynamic;
    const colToRow = { rowField, colField, valField, fixedField: this.fixedFields };
    Object.assign(this.saveOptions, { wsUrl: undefined, colToRow });
  }

  get className() {
    return 'DynamicCollection';
  }

  get dynamic(): Row {
    return this.config.dynamic!;
  }

  static getDynamicData(condition: Condition | undefined, modelFile: string, funcPath = '', options: ContainerOptions) {
    // Static, because the container needs these rows before the data set exists.
    const { request, queryUrl: url = '' } = options;
    return queryHelper.query(condition ?? {}, modelFile, funcPath, { request, url });
  }

  async loadDynamicConfig(condition?: Condition) {
    const reply = await queryHelper.query(condition ?? {}, this.dynamic.modelFile, this.funcPath, this.queryOptions);
    this.defineFields(mergeDynamicFields(reply.dataPack?.rows, this.dynamic, this.rawFields));
    this.emit('mergedynamicfields', this, this.fields);
  }

  rowToCol(rows: Row[]) {
    const { rowField, colField, valField } = this.dynamic;
    // The name refers here to the imported function, not to this method. Without a `rowField` the
    // rows pass unchanged.
    return rowField ? rowToCol(rows, rowField, colField, valField) : rows;
  }

  setRowToColData(rows: Row[]) {
    this.setData(this.rowToCol(rows));
  }
}

/** One field for each describing row, made from the configured field that the row names as its template. */
export function mergeDynamicFields(rows: Row[] = [], dynamic: Row, rawFields: Fields): Fields {
  const fields = deepCopy(rawFields) as Fields;
  for (const row of rows) {
    // Each row gets its own copy, so fields from one template share no nested objects. An unknown
    // template name gives an empty one.
    const template = deepCopy(rawFields[row[dynamic.copyField]] ?? {});
    const field: FieldDeclaration = { ...template, isDynamic: true, name: row[dynamic.nameField] };
    for (const member of described) {
      const column = dynamic[`${member}Field`];
      // With `labelField: 'FTITLE'`, say, `label` becomes `row.FTITLE`. The row's value replaces
      // the template's even when it is undefined.
      if (column) field[member] = row[column];
    }
    if (dynamic.lookupField && field.lookup) {
      // Where both name the same key, the template's return field wins over the row's.
      const returnFields = { ...row[dynamic.lookupField], ...field.lookup.returnFields };
      field.lookup = { ...field.lookup, returnFields };
    }
    // A later row with the same name replaces the earlier field, or a configured one.
    fields[field.name!] = field;
  }
  return fields;
}
