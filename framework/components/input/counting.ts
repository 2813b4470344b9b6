import { validators } from '#/framework/components/input/validators';
import { isNothing } from '#/framework/core/values/isNothing';

export interface CountingRule {
  minValue?: number;
  maxValue?: number;
  /** The step of one press on plus or minus. */
  intervalValue?: number;
  /** 'float' and 'double' keep decimals: as many as `precision` says. */
  dataType?: string;
  precision?: number;
}

export type Count = number | string | null | undefined;

/** The value as it is stored, or null when it is no number. */
export function formatCount(value: Count, { dataType = 'int', precision = 0 }: CountingRule): Count {
  if (isNothing(value)) return value;
  if (!validators.n_float.test(String(value))) return null;
  if (dataType === 'int') return Math.trunc(Number(value));
  return dataType === 'float' || dataType === 'double' ? Number(value).toFixed(precision) : value;
}

/** One press on plus (1) or minus (-1). Past a bound it stops there, and `bound` tells so. */
export function countOn(value: Count, direction: 1 | -1, rule: CountingRule): { value: Count; bound?: 'min' | 'max' } {
  const { minValue, maxValue, intervalValue = 1, dataType = 'int' } = rule;
  const start = value ?? (direction > 0 ? minValue : maxValue) ?? 0;
  const next = (Number(start) || 0) + direction * intervalValue;
  const bound = direction > 0 && next > (maxValue ?? Infinity) ? 'max' : direction < 0 && next < (minValue ?? -Infinity) ? 'min' : undefined;
  const reached = bound === 'max' ? maxValue : bound === 'min' ? minValue : next;
  return { value: dataType === 'int' ? reached : formatCount(reached, rule), bound };
}

/** Takes a typed number: answers with its value, or why it is refused. */
export function acceptTyped(text: Count, rule: CountingRule): { value: Count } | { refusal: 'illegal' | 'less' | 'greater' } {
  if (isNothing(text)) return { value: null };
  const value = formatCount(text, rule);
  if (value === null) return { refusal: 'illegal' };
  if (Number(value) < (rule.minValue ?? -Infinity)) return { refusal: 'less' };
  if (Number(value) > (rule.maxValue ?? Infinity)) return { refusal: 'greater' };
  return { value };
}
