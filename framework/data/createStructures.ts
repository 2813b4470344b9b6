import type { ChildCollection } from './ChildCollection';
import type { Collection } from './Collection';

/** Fields of type "json" and "array" keep their value in a data set of its own for each record. */
export function createStructures(dataSet: Collection) {
  for (const field of Object.values(dataSet.fields)) {
    const { name, dbtype, config } = field;
    if (!config || (dbtype !== 'json' && dbtype !== 'array')) continue;
    field.fieldDsID = `${dataSet.id}_${name}`;
    delete field.config;
    const collectionType = dbtype === 'json' ? 'jsonSubset' : 'arraySubset';
    const own = { ...config, id: field.fieldDsID, fieldOwner: name, collectionType };
    dataSet.fieldDs[name] = dataSet.container.createDataSet(own, dataSet) as ChildCollection;
  }
}
