import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { briefly, goOn } from './patience';
import type { Plan } from './plan';

type Values = Record<string, any>;

/** Numbers are a prefix, the day and five digits, or more when those have run out. */
const prefixes: Record<string, string> = {
  'goods_order.number': 'DDDH', 'goods_order.settlement': 'JSDH', 'payment.number': 'ZF', 'gift_card.number': 'LPKDD',
  'after_sales.number': 'SHDH', 'article.number': 'ZX', 'comment.number': 'PL', 'participation.number': 'HDDD',
  'invoice.number': 'FP', 'payout.number': 'TK', 'enterprise.number': 'QY', 'shop.id': 'DP',
  'coupon_claim.number': 'YHQ', 'instalment.plan': 'FQ', 'address.number': 'DZ', 'purchase_request.number': 'CG',
};

/** Whether the server gives the rows their numbers. */
export const isNumbered = (table: string, column: string) => `${table}.${column}` in prefixes;

const stored = (value: any) => (typeof value === 'boolean' ? Number(value) : (value ?? null));

interface Circumstances {
  database: DatabaseSync;
  now: string;
  /** `now` in milliseconds since 1970. */
  moment?: number;
  /** The member whom the token names, never one from the body; '' for a guest. */
  member?: string;
  /** Whether the request came with a token that is no longer good. */
  expired?: boolean;
  /** The address under which the server was asked: 'http://localhost:8080'. */
  origin?: string;
  /** The network address that asks. Many may share it. */
  client?: string;
  /** The sign-in's token. */
  token?: string;
  /** Whether the test switches are on. */
  test?: boolean;
  /** Whether the members are sample data. */
  sample?: boolean;
  /** The folder with the members' files. */
  uploads?: string;
  /** The views as SQL, by their model file. */
  plans?: Map<string, Plan>;
  /** Results of slow work, by name: see `awaited`. */
  results?: Map<string, unknown>;
  /** Calls that tell others what has happened, made once the transaction is committed. */
  news?: (() => void)[];
}

/** Thrown to leave a transaction that has to wait for slow work. */
class Waiting {
  constructor(readonly begin: () => Promise<unknown>) {}
}

/**
 * One request at work: who asks, when, and the tables. Every statement knows `:member`, who asks, `:now` and the
 * server's `:origin`; other values are given by name.
 */
export class Call {
  readonly database: DatabaseSync;
  readonly now: string;
  readonly member: string;

  readonly circumstances: Circumstances;

  constructor(circumstances: Circumstances) {
    this.circumstances = { results: new Map(), news: [], ...circumstances };
    this.database = circumstances.database;
    this.now = circumstances.now;
    this.member = circumstances.member ?? '';
  }

  get moment() {
    return this.circumstances.moment ?? new Date(this.now).getTime();
  }

  /** The same request in the name of another member, such as one whose payment has arrived or whose time is over. */
  inNameOf(member: string) {
    return new Call({ ...this.circumstances, member });
  }

  rows<Row = any>(sql: string, values?: Values) {
    return this.prepare(sql).all(this.bound(values)) as Row[];
  }

  /** The rows one by one, for callers that may not need all of them. */
  each<Row = any>(sql: string, values?: Values) {
    return this.prepare(sql).iterate(this.bound(values)) as Iterable<Row>;
  }

  row<Row = any>(sql: string, values?: Values) {
    return this.prepare(sql).get(this.bound(values)) as Row | undefined;
  }

  /** Runs a statement, and answers how many rows it has changed. */
  run(sql: string, values?: Values) {
    return Number(this.prepare(sql).run(this.bound(values)).changes);
  }

  /** A new row of the member, unless the values name another owner. Answers its guid. */
  insert(table: string, values: Values): string {
    const { now } = this;
    const row: Values = { guid: randomUUID(), owner: this.member || null, written: now, edited: now, ...values };
    const names = Object.keys(row);
    this.run(`insert into ${table} (${names.join(', ')}) values (:${names.join(', :')})`, row);
    return row.guid;
  }

  update(table: string, guid: string, values: Values) {
    const row = { edited: this.now, ...values };
    const changes = Object.keys(row).map((name) => `${name} = :${name}`);
    return this.run(`update ${table} set ${changes.join(', ')} where guid = :guid`, { ...row, guid });
  }

  /** The next free number of a table. Sorted as texts, numbers keep the order in which they were given. */
  number(table: string, column = 'number'): string {
    const start = `${prefixes[`${table}.${column}`] ?? ''}${this.now.slice(2, 10).replaceAll('-', '')}`;
    const ofDay = `${column} > :start and ${column} < :start || ':'`; // The sign after 9
    const { last } = this.row(`select max(${column}) last from ${table} where ${ofDay}`, { start });
    const next = Number(last?.slice(start.length) ?? 0) + 1;
    return start + (next === 100_000 ? '999990000000001' : String(next).padStart(5, '0'));
  }

  /** Runs the work as one transaction: all of it happens, or nothing. */
  transaction<Result>(work: () => Result): Result {
    if (this.database.isTransaction) return work();
    const news = this.circumstances.news!;
    news.length = 0;
    this.database.exec('begin immediate');
    try {
      const result = work();
      this.database.exec('commit');
      for (const tell of news.splice(0)) tell();
      return result;
    } catch (error) {
      if (this.database.isTransaction) this.database.exec('rollback');
      throw error;
    }
  }

  /** Tells others what has happened, once the transaction is committed. */
  afterwards(tell: () => void) {
    this.circumstances.news!.push(tell);
  }

  /** Runs a transaction whose work may call `awaited`: each time it is undone, and begins anew with the result. */
  async patiently<Result>(work: () => Result): Promise<Result> {
    for (;;) {
      try {
        return this.transaction(() => briefly(work));
      } catch (error) {
        if (!(error instanceof Waiting)) throw error;
        await error.begin();
      }
    }
  }

  /** The result of slow work, such as checking a password. Others are served meanwhile. */
  awaited<Result>(name: string, work: () => Promise<Result>): Result {
    const results = this.circumstances.results!;
    if (!results.has(name)) throw new Waiting(async () => results.set(name, await work()));
    return results.get(name) as Result;
  }

  private prepare(sql: string) {
    goOn();
    const statement = this.database.prepare(sql);
    statement.setAllowUnknownNamedParameters(true);
    return statement;
  }

  private bound(values: Values = {}) {
    const all: Values = { member: this.member, now: this.now, origin: this.circumstances.origin ?? '' };
    for (const name in values) all[name] = stored(values[name]);
    return all;
  }
}

