import type { Entity } from '#/framework/data/entity';
import type { Call } from './call';
import type { joins } from './joins';
import type { TableName } from './schema';

/** A table, or a statement whose columns bear the names of the entity's fields. */
type Source = TableName | 'wallet' | `select ${string}`;

/**
 * Whose rows of what, then what is joined under which two letters: `{ all: 'goods', IU: 'cart', KT: 'shop' }`.
 * `all` rows, the `member`'s own, those of the member's `shop`s, or `one` row of figures that the statement makes.
 */
type Shows = ({ all: Source } | { member: Source } | { shop: Source } | { one: Source }) & {
  [letters: string]: Source | keyof typeof joins;
};

/** One row about to be written. `values` are the table's columns: a rule may add to them. */
export interface Change {
  kind: 'insert' | 'update' | 'delete';
  values: Record<string, any>;
  /** The row as it stands in the table. */
  old?: any;
  /** The row as the page sent it. */
  sent: Record<string, any>;
}

export interface Writes {
  /** SQL: whose row `it` is to write, where it is not its owner's alone. */
  by?: string;
  /** The entity fields that are taken, others are dropped: 'Fname Fphone', or 'all' that the table holds. */
  insert?: string;
  /** '' lets changes pass without effect. */
  update?: string;
  delete?: boolean;
  /** Whether an insert changes the row, if the member has one with that key already. */
  once?: boolean;
  /** How many rows a member may add in a minute, and in a day. The table needs an index that begins with `owner`. */
  pace?: number[];
  /** Runs before the row is written: refuses it, completes it, or changes what hangs on it. */
  rule?(change: Change, call: Call): void;
  /** What the answer holds beside the saved rows. */
  beside?(guids: string[], call: Call): Record<string, unknown>;
}

interface Details {
  /** SQL: `it` is the row, {Fxx} a field of the entity. `asked` holds what the request wants to be equal, and its parameters. */
  where?: string | ((asked: Record<string, any>) => string);
  /** Newest first, unless said otherwise. */
  order?: string;
  /** SQL of fields that only this entity computes, joined ones too. */
  columns?: Record<string, string>;
  /** SQL about `:value` for names that occur only in queries, and for columns that are compared in a way of their own. */
  parameters?: Record<string, string>;
  writes?: Writes;
  /** A guest is asked to sign in instead of getting no rows. */
  signIn?: boolean;
}

export interface View extends Details {
  entity: Entity;
  rows: 'all' | 'member' | 'shop' | 'one';
  source: string;
  joined: Record<string, string>;
}

/** What an entity shows. */
export function view(entity: Entity, shows: Shows, details: Details = {}): View {
  const rows = (['all', 'member', 'shop', 'one'] as const).find((name) => name in shows)!;
  const { [rows]: source, ...joined } = shows as Record<string, string>;
  return { entity, rows, source, joined, ...details };
}

/** The entity of rows that come nested in another's and have no model of their own; `by` are the fields they share. */
export function nested(parent: Entity, entityid: string, ...by: string[]): Entity {
  const fields = parent.children?.[entityid];
  if (!fields) throw new Error(`${parent.entityid} has no children ${entityid}`);
  return {
    entityid,
    modelFile: parent.modelFile.replace(parent.entityid, entityid),
    primary: ['FGUID'],
    fields,
    relation: { type: 'ONE_MANY', parentId: parent.entityid, parentField: by, selfField: by },
  };
}
