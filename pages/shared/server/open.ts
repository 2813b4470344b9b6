import type { Entity, FieldOf } from '#/framework/data/entity';
import type { Expression, PushConfig } from '#/framework/runtime/navigation/PushUtils';
import { unitOf, type PageName } from '#/pages/units';

interface Options<Model extends Entity> extends Omit<PushConfig, 'page' | 'func' | 'viewItemId' | 'shows'> {
  /** The eight letters under which the page opens, where it does so in several ways. */
  unit?: string;
  /** The rows that the page shows: its model, and for fields of that model the fields of our row with the values. */
  shows?: [Model, Partial<Record<FieldOf<Model>, string | Expression>>];
}

/** A way to a page: `open('XinZengDiZhi', { shows: [AddressBook, { FGUID: 'FGUID' }] })`. The server says what opens. */
export const open = <Model extends Entity = Entity>(page: PageName, { unit, ...more }: Options<Model> = {}) =>
  ({ ...unitOf(page, unit), ...more }) as PushConfig;
