import { t } from '#/framework/core/i18n';
import { DateFunc } from '#/framework/core/values/DateFunc';

/** A line of the inspector's list. */
export interface PropertyEntry {
  name: string;
  /** The basic kind: "object" for null, lists and dates, too. */
  type: string;
  className: string;
  value: any;
  /** Whether this is the heading: the object whose members the other lines are. */
  isCur?: boolean;
}

interface Level {
  name: string;
  value: unknown;
  entries: PropertyEntry[];
  filter: number;
}

/** What the list can be narrowed to. */
export const filters: { title: string; keeps: (entry: PropertyEntry) => boolean }[] = [
  { title: '全部', keeps: () => true },
  { title: '组件', keeps: ({ name }) => name.startsWith('Mb') },
  { title: '数据集', keeps: ({ name }) => name.startsWith('MbDataSet_') },
  { title: '表单', keeps: ({ name }) => name.startsWith('MbForm') },
  { title: '方法', keeps: ({ type }) => type === 'function' },
  { title: '对象', keeps: ({ type }) => type === 'object' },
];

export function classNameOf(value: any): string {
  if (value === null) return 'null';
  return value ? value.constructor?.name || typeof value : '';
}

const entryOf = (name: string, value: unknown): PropertyEntry => ({ name, type: typeof value, className: classNameOf(value), value });

const isBag = (value: unknown) => value instanceof Map || value instanceof Set;

/** The methods that an object has from the app's own classes. Those of the language are left out. */
function methodsOf(object: object): string[] {
  const prototype = Object.getPrototypeOf(object);
  const { constructor } = prototype ?? {};
  if (!constructor || constructor === (globalThis as any)[constructor.name]) return [];
  const members = Object.entries(Object.getOwnPropertyDescriptors(prototype)) as [string, PropertyDescriptor][];
  const own = members.filter(([name, { value }]) => typeof value === 'function' && name !== 'constructor').map(([name]) => name);
  return [...own, ...methodsOf(prototype)];
}

/** An error's message is not enumerable, so `Object.keys` would leave it out. */
const namesIn = (value: object) => (value instanceof Error ? Object.getOwnPropertyNames(value) : Object.keys(value));

function getObjectProps(value: any, name: string): PropertyEntry[] {
  if (!value) return [];
  if (typeof value !== 'object') return [entryOf(name, value)];
  const heading = { name, type: 'string', className: 'String', value, isCur: true };
  const object = isBag(value) ? [...value] : value;
  const names = new Set([...namesIn(object), ...methodsOf(object)]);
  return [heading, ...Array.from(names, (member) => entryOf(member, object[member]))];
}

/** What the list says of a value. */
export function valueText({ type, className, value, isCur }: PropertyEntry) {
  if (type === 'function') return '';
  if (value instanceof Date) return `Date${DateFunc.format(value, t('debug_dateFormat'))}`;
  return (isCur ? '' : type === 'object' ? className : String(value)) || '""';
}

/** How an expression goes on to a member: `.data`, `[0]`, `["a-b"]`. */
function step(name: string) {
  if (/^\d+$/.test(name)) return `[${name}]`;
  return /^[A-Za-z_$][\w$]*$/.test(name) ? `.${name}` : `[${JSON.stringify(name)}]`;
}

const levelOf = (name: string, value: unknown): Level => ({ name, value, entries: getObjectProps(value, name), filter: 0 });

/** A walk through a living object, level by level. Each level shows what was there when it was opened. */
export class DebugInspector {
  private stack: Level[];

  constructor(
    context: unknown,
    rootName: string,
    private readonly changed: () => void,
  ) {
    this.stack = [levelOf(rootName, context)];
  }

  private get level() {
    return this.stack.at(-1)!;
  }

  get filter() {
    return this.level.filter;
  }

  get currentObjectProps() {
    return this.level.entries.filter(filters[this.filter]!.keeps);
  }

  /** The expression that leads to the shown level, or on to one of its members. */
  formatRouteStr(member?: PropertyEntry) {
    const [root, ...steps] = [...this.stack, ...(member ? [member] : [])];
    let path = root!.name;
    let around = root!.value;
    for (const { name, value } of steps) {
      path = (isBag(around) ? `[...${path}]` : path) + step(name);
      around = value;
    }
    return member?.type === 'function' ? `${path}()` : path;
  }

  getNextObj({ name, value }: PropertyEntry) {
    this.show([...this.stack, levelOf(name, value)]);
  }

  setCurTabIndex(filter: number) {
    this.show([...this.stack.slice(0, -1), { ...this.level, filter }]);
  }

  back() {
    if (this.stack.length > 1) this.show(this.stack.slice(0, -1));
  }

  home() {
    this.show(this.stack.slice(0, 1));
  }

  private show(stack: Level[]) {
    this.stack = stack;
    this.changed();
  }
}
