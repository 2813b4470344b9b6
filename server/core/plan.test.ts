/*
 * Breaks one working view in many ways and expects `makePlans` to throw an error that names the
 * entity and, in most cases, the culprit. Each case spreads `goods` and spoils a single property,
 * so nothing else can cause the error. The last two cases pass a pair of views, since their
 * mistakes show only between views.
 */
import { expect, test } from 'vitest';
import { double, entity, text } from '#/framework/data/entity';
import { openDatabase } from './database';
import { makePlans } from './plan';
import { nested, view } from './view';

/**
 * No rows are needed: planning only prepares statements and never runs them.
 */
const database = openDatabase(':memory:', () => {});
/**
 * `Fodd` has no column in the table `goods`. A plan reads it as null without complaint, until a
 * condition or a write names it.
 */
const shelf = entity('APP/Test/Shelf', 'Shelf', 'Biz', {
  primary: ['FGUID'],
  fields: { FGUID: text('guid'), Fname: text('name'), Fmoney: double('price'), Fodd: text('odd'), Fname_AB: text('shop') },
  children: { Lines: { FNUMBER: text('number') } },
});
/**
 * `AB` joins the shop, which feeds `Fname_AB`; a joined name that no field ends in would be an
 * error itself.
 */
const goods = view(shelf, { all: 'goods', AB: 'shop' });

/** Mistakes that would otherwise leave fields empty, or lose changes, without a word. */
test.each([
  ['a column that the table lacks', [{ ...goods, where: 'it.nothing = 1' }], /Shelf.*nothing/s],
  ['a condition on a field that nothing feeds', [{ ...goods, where: "{Fodd} = '1'" }], /Shelf.*Fodd/],
  ['a misspelled field in an order', [{ ...goods, order: '{Fnmae} desc' }], /Shelf.*Fnmae/],
  ['a misspelled field in a column', [{ ...goods, columns: { Fodd: '{Fmony} * 2' } }], /Shelf.*Fmony/],
  ['a mistake in a parameter', [{ ...goods, parameters: { Fodd: 'it.nothing = :value' } }], /Shelf.*nothing/s],
  ['a field to write that the entity lacks', [{ ...goods, writes: { insert: 'Fname Fnmae' } }], /Shelf.*Fnmae/],
  ['a field to write that no column stores', [{ ...goods, writes: { update: 'Fodd' } }], /Shelf.*Fodd/],
  ['a field that no column stores, where all are written', [{ ...goods, writes: { insert: 'all' } }], /Shelf.*Fodd/],
  ['children by a field that they lack', [goods, view(nested(shelf, 'Lines', 'Fname'), { all: 'order_line' })], /Lines.*Fname/],
  ['two views of one entity', [goods, goods], /Shelf/],
])('%s keeps the server from starting, by name', (_, views, message) => {
  expect(() => makePlans(database, views)).toThrow(message);
});
