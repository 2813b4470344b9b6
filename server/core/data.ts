import type { Entity } from '#/framework/data/entity';
import { bar, guest, type Operation } from './operation';
import type { Plan } from './plan';
import { query } from './query';
import { refuse } from './refusal';
import { save } from './save';

/** The generic data interface. `lookups` names, by target field, the entity whose rows a lookup of it offers. */
export function dataOperations(plans: Map<string, Plan>, lookups: Record<string, Entity>): Record<string, Operation> {
  return {
    '/data/query': guest((call, request) => {
      const modelFile = lookups[request.__searchField]?.modelFile ?? request.modelFilePath;
      const plan = plans.get(modelFile);
      if (!plan) throw refuse(`数据模型"${modelFile}"不存在`);
      return query(call, plan, request);
    }),

    '/data/save': bar((call, request) => save(call, plans, request)),

    /** No field is forbidden to anybody. It never fails: a failure would keep the page from opening. */
    '/data/policy': guest(() => ({ succeed: 200, dataPack: [] })),
  };
}
