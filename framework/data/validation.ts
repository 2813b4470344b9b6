import { isNothing } from '#/framework/core/values/isNothing';
import type { Collection } from './Collection';
import type { DataSetRule } from './DataSetConfig';
import type { Row } from './entity';
import type { FieldCheck, FieldConfig } from './fields';
import type { Model } from './Model';

/** What a failed check says. `result` holds the text to show. */
export interface ValidateError {
  className: 'ValidateError';
  level: string;
  success: boolean;
  validate?: FieldConfig | DataSetRule;
  errorType?: 'cannot be empty' | 'out of range';
  result: Error;
  index?: number;
  store: Collection;
}

type Failure = Partial<Omit<ValidateError, 'result'>> & { result: Error | string };

export function validateError(store: Collection, { level = 'danger', result, ...details }: Failure): ValidateError {
  const error = typeof result === 'string' ? new Error(result) : result;
  return { className: 'ValidateError', level, success: level !== 'danger', ...details, result: error, store };
}

/** Runs a check of a field or a rule of a data set. An error is why it fails; false alone fails a field silently. */
function run(check: FieldCheck | DataSetRule, receiver: unknown, ...subject: [any, any, any]) {
  const scratch = {};
  let result: unknown;
  try {
    result = check.expr.call(receiver, ...subject, scratch);
  } catch (error) {
    result = error instanceof Error ? error : new Error(String(error));
  }
  if (!isFalse(result) || !check.exprMsg) return result;
  return new Error(String(check.exprMsg.call(receiver, ...subject, scratch)));
}

const isFalse = (result: unknown) => result === false || result === 0 || result === '';

/** Whether a value passes its field's own checks. One that does not never gets into the record. */
export function passesChecks(record: Model, field: string, value: unknown, row: Row) {
  const { store } = record;
  for (const check of store.fields[field]?.validateList ?? []) {
    const result = run(check, record, value, store, row);
    if (result instanceof Error) {
      const error = { className: 'FieldValidateError', success: false, validate: check, result, store };
      store.emit('fieldvalidateerror', undefined, store, record, error);
      console.warn(result.message);
    }
    if (result instanceof Error || isFalse(result)) return false;
  }
  return true;
}

/** Checks before a save that required fields hold a value, and that new texts fit. Answers with the first failure. */
export function checkFields(store: Collection, records = store.models): ValidateError | undefined {
  const fields = Object.values(store.fields);
  for (const [index, record] of records.entries()) {
    if (!record.getDirty() && !store.config.isCheckAllRec) continue;
    const written = record.isNew ? record.values : record.getModify();
    for (const field of fields) {
      if (isNothing(record.values[field.name]) && field.required) {
        const text = store.config.requiredValidateMessage?.call(store, field, record.data, index, store);
        const result = text ?? `${field.label}不能为空`;
        return validateError(store, { validate: field, errorType: 'cannot be empty', result, index });
      }
      if (isTooLong(written[field.name], field)) {
        const result = `${field.label}输入的字符超出`;
        return validateError(store, { validate: field, errorType: 'out of range', result, index });
      }
    }
  }
}

/** Only stored texts have a limit. Characters beyond U+00FF take two places. */
const isTooLong = (value: unknown, { dbtype, fileType, length }: FieldConfig) =>
  dbtype === 'dbString' && fileType === 'db' && typeof value === 'string' && !!length &&
  value.length * 2 > length && value.length + (value.match(/[\u0100-\uffff]/g)?.length ?? 0) > length;

/** The data set's own rules, over all rows. */
export function checkRules(store: Collection): ValidateError | undefined {
  for (const [index, rule] of (store.config.validateList ?? []).entries()) {
    for (const [position, row] of store.sourceData.entries()) {
      const result = run(rule, store, store, row, position);
      if (!(result instanceof Error)) continue;
      console.warn(result.message);
      return validateError(store, { validate: rule, level: (result as any).level, result, index });
    }
  }
}
