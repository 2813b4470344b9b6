import { Orders, type OrderItem } from './Orders';
import { Paged } from './Paged';
import { Where, type WhereData } from './Where';
import type { Row } from './entity';

interface ParamsData {
  queryCdions?: WhereData;
  orders?: OrderItem[];
  having?: { criterion: WhereData };
  groupBy?: unknown;
}

interface ParamsOptions {
  where?: Where;
  returnTotal?: boolean;
  zcQuery?: boolean;
  modelFilePath?: string;
  orders?: Orders;
  slaveEntities?: Params[];
  /** A query's parameter as configurations describe it, also as JSON text. */
  initData?: ParamsData | string;
  paramsData?: ParamsData | string;
  whereData?: WhereData | string;
}

const parsed = <T>(data: T | string): T => (typeof data === 'string' ? JSON.parse(data) : data);

/** All that a query asks for: conditions, order, paging, whether the total and the child rows are wanted. */
export class Params extends Paged {
  readonly className = 'Params';
  readonly paramKey = 'queryParam';
  where: Where;
  orders?: Orders;
  groupBy?: any;
  /** Conditions on groups. They are kept, but not sent. */
  having?: Where;
  returnTotal?: boolean;
  zcQuery?: boolean;
  modelFilePath: string;
  slaveEntities: Params[];
  /** The data set's default conditions join this query each time it is sent. */
  withDefaults?: boolean;

  constructor(options: ParamsOptions = {}) {
    super();
    this.where = options.where ?? new Where();
    this.returnTotal = options.returnTotal;
    this.zcQuery = options.zcQuery;
    this.modelFilePath = options.modelFilePath ?? '';
    this.orders = options.orders;
    this.slaveEntities = options.slaveEntities ?? [];
    this.setJsonParamsData(options.initData);
    this.setJsonParamsData(options.paramsData);
    this.setJsonWhereData(options.whereData);
  }

  setJsonParamsData(data?: ParamsData | string) {
    if (!data) return;
    const { queryCdions, orders, having, groupBy } = parsed(data);
    this.setJsonWhereData(queryCdions);
    if (orders) this.orders = new Orders({ orderData: orders });
    if (having) this.having = new Where({ criterionData: having.criterion });
    if (groupBy) this.groupBy = groupBy;
  }

  setJsonWhereData(data?: WhereData | string) {
    if (data) this.where = new Where({ criterionData: data });
  }

  getWhere() { return this.where; }
  setWhere(where: Where) { this.where = where; }
  getOrders() { return this.orders; }
  setOrders(orders?: Orders) { this.orders = orders; }
  getGroup() { return this.groupBy; }
  setGroup(groupBy: any) { this.groupBy = groupBy; }
  getHaving() { return this.having; }
  setHaving(having?: Where) { this.having = having; }
  setSlaveEntities(entities: Params[]) { this.slaveEntities = entities; }

  /** Conditions from field values; empty values give none. A field can name its comparison in `fields`. */
  createWhereByModel(values: Row, { fields = {} }: { fields?: Record<string, { operate?: string }> } = {}) {
    const where = new Where();
    for (const [name, value] of Object.entries(values)) {
      if (isBlank(value)) continue;
      const operate = fields[name]?.operate as 'eq' | undefined;
      if (operate) where[operate](name, value);
      else where.addValue(name, value);
    }
    if (this.where.items.length) this.where.addWhere(where);
    else this.where = where;
    return where;
  }

  /** A copy that can be changed without touching this parameter. */
  copy() {
    const copy: Params = Object.assign(new Params(), this);
    copy.where = this.where.copy();
    copy.orders = this.orders && new Orders({ orderData: [...this.orders.orderData] });
    return copy;
  }

  toJSON() {
    const queryCdions = this.where.toJSON();
    return {
      ...(queryCdions && { queryCdions }),
      ...(this.groupBy && { groupBy: this.groupBy }),
      ...(this.orders && { orderBy: this.orders.toJSON() }),
    };
  }

  toStr() {
    return JSON.stringify(this);
  }

  /** The keys of a query's body: conditions, grouping and order travel as JSON text inside it. */
  toStringWithKey(): Row {
    return {
      __body: this.toStr(),
      pageNum: this.pageNum || this.where.pageNum,
      pageSize: this.pageSize || this.where.pageSize,
      __returnCount: this.returnTotal,
      modelFilePath: this.modelFilePath,
      __zcQuery: this.zcQuery,
      ...(this.slaveEntities.length && {
        __slaveEntities: JSON.stringify(this.slaveEntities.map((slave) => slave.toStringWithKey())),
      }),
    };
  }

  /** Undoes \uXXXX, %uXXXX and %XX escapes. */
  decodeStr(text: string) {
    return text.replace(/(?:\\u|%u)([0-9a-f]{4})|%([0-9a-f]{2})/gi, (_, wide, narrow) =>
      String.fromCharCode(parseInt(wide ?? narrow, 16)),
    );
  }
}

/** Null, absent, the empty text, 0, false and the empty list restrict nothing. */
export const isBlank = (value: any) => value === null || value === undefined || value == '';
