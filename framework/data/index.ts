/*
 * Gathers the data layer behind one import: the classes pass straight through, and the helpers are
 * bundled into objects. Several names lead to the same value, so a change made through one of them
 * shows under the others.
 */
import { BomFunc } from '#/framework/core/values/BomFunc';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { NumberFunc } from '#/framework/core/values/NumberFunc';
import { StringFunc } from '#/framework/core/values/StringFunc';
import { flowHelper } from './flowHelper';
import { funcHelper } from './funcHelper';
import { queryHelper } from './queryHelper';
import { SavePackHelper } from './SavePackHelper';
import { dbType } from './values';

export { ChildCollection } from './ChildCollection';
export { Collection } from './Collection';
export { DataSetContainer as dataset, DataSetContainer as KoDataSetContainer } from './DataSetContainer';
export { Model } from './Model';

export const dataHelper = { queryHelper, saveHelper: SavePackHelper, flowHelper, funcHelper };
/** The name that pages use. */
export const KoDataHelper = dataHelper;

export const utils = { date: DateFunc, number: NumberFunc, string: StringFunc, dbType, bom: BomFunc };
/**
 * These are the very objects that utils holds: DateUtil is utils.date, and BomUtil is utils.bom.
 */
export { BomFunc as BomUtil, DateFunc as DateUtil, NumberFunc as NumberUtil, StringFunc as StringUtil };
export { dbType as DbTypeUtil };

/** Settings of the data layer. It has none so far. */
export const koSetting: Record<string, unknown> = {};
