import { t } from '#/framework/core/i18n';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { NumberFunc } from '#/framework/core/values/NumberFunc';

/** How a date stands in conditions and saved rows. */
export const timePattern = 'yyyy-MM-dd hh:mm:ss';
export const timeText = (date: Date) => DateFunc.format(date, timePattern);

/** A pattern such as "￥0.00" or "yyyy-MM-dd", or a function of the value. */
type Pattern = string | ((value: any) => any);
type Format = (value: any, pattern?: Pattern) => any;

interface DbType {
  type: string;
  isNumber?: boolean;
  /** Makes the text, or the value, that a field shows. */
  format?: Format;
  /** Does the same for fields that nobody can edit: percentages are coloured there. */
  formatView?: Format;
  parse?(text: unknown): boolean;
}

const trueTexts = ['yes', '是', '1', 'true', 'y'];
export const meansTrue = (text: unknown) => trueTexts.includes(text as string);

/** Lets a function take the place of the pattern. */
const orFunction =
  (format: Format): Format =>
  (value, pattern) => (typeof pattern === 'function' ? pattern(value) : format(value, pattern));

const formatText = orFunction((value) => value);

const formatNumber: Format = (number, pattern) => {
  if (Number.isNaN(number)) return '';
  return pattern ? NumberFunc.format(number, pattern as string) : number;
};

const auditPoints = [0, 1, 2, 99];

const formatInteger: Format = (value, pattern) => {
  const number = parseInt(value);
  if (pattern === 'eleAuditPoint' && auditPoints.includes(number)) return t(`ko_dbType_AuditPoint_${number}`);
  if (pattern === 'eleAuditPoint') pattern = undefined;
  return typeof pattern === 'function' ? pattern(number) : formatNumber(number, pattern);
};

const formatDecimal = orFunction((value, pattern) => formatNumber(parseFloat(value), pattern));

/** Red for gains and green for losses, as on the stock exchange here. */
const coloured = (format: Format) =>
  orFunction((value, pattern) => {
    const text = format(value, pattern);
    if (!pattern || (pattern as string).indexOf('%') < 1) return text;
    return `<font color="${Number(value) > 0 ? 'red' : 'green'}">${text}</font>`;
  });

const formatBoolean = orFunction((value) => {
  if (value === '') return '';
  const isFlag = typeof value === 'boolean' || (value !== null && value == Number(value));
  if (!isFlag) return value;
  return t(Math.trunc(Number(value)) ? 'ko_dbType_boolean_yes' : 'ko_dbType_boolean_no');
});

const formatDate = orFunction((value, pattern = timePattern) => {
  if (!value) return value;
  const date = typeof value === 'string' ? DateFunc.strToDate(value) : value;
  return date && DateFunc.format(date, pattern as string);
});

const date: DbType = { type: 'dbDatetime', format: formatDate, formatView: formatDate };
const decimal = { isNumber: true, format: formatDecimal, formatView: coloured(formatDecimal) };

/** The data types of entity fields. */
export const dbType: Record<string, DbType> = {
  dbString: { type: 'dbString', format: formatText, formatView: formatText },
  dbInt: { type: 'dbInt', isNumber: true, format: formatInteger, formatView: coloured(formatInteger) },
  dbFloat: { type: 'dbFloat', ...decimal },
  dbDouble: { type: 'dbDouble', ...decimal },
  dbText: { type: 'dbText', format: formatText, formatView: (value) => value },
  dbBoolean: { type: 'dbBoolean', format: formatBoolean, formatView: formatBoolean, parse: meansTrue },
  dbDatetime: date,
  dbDate: date,
  dbTimestamp: { ...date, type: 'dbTimestamp' },
  dbBasic: { type: 'dbBasic' },
  dbArray: { type: 'dbArray' },
  dbObject: { type: 'dbObject' },
  dbList: { type: 'dbList' },
};

/** Type names of conditions. The last four end in a blank: that is how they travel. */
export const types = {
  string: 'dbString',
  int: 'dbInt',
  float: 'dbFloat',
  double: 'dbDouble',
  text: 'dbText ',
  boolean: 'dbBoolean ',
  datetime: 'dbDatetime ',
  timestamp: 'dbTimestamp ',
};
