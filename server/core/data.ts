import type { Entity } from '#/framework/data/entity';
import { long, type Takes } from './input';
import { bar, guest, type Operation } from './operation';
import { planFor, type Plan } from './plan';
import { query } from './query';
import { save } from './save';

/** Fields that hold JSON as a text, and may be long. */
const packed: Takes = { __body: long, queryCdion: long, __slaveEntities: long };

/** The generic data interface. `lookups` names, by target field, the entity whose rows a lookup of it offers. */
export function dataOperations(plans: Map<string, Plan>, lookups: Record<string, Entity>): Record<string, Operation> {
  for (const { modelFile } of Object.values(lookups)) planFor(plans, modelFile);
  return {
    '/data/query': guest(bar((call, request) => {
      const { __searchField, modelFilePath } = request;
      return query(call, planFor(plans, lookups[__searchField]?.modelFile ?? modelFilePath), request);
    }, packed)),

    '/data/save': bar((call, request) => save(call, plans, request), packed),

    /** Which fields are forbidden: none. This never fails, since a failure would keep the page from opening. */
    '/data/policy': guest(() => ({ succeed: 200, dataPack: [] })),
  };
}
