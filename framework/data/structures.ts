import { Collection } from './Collection';

/** Holds the record that stands in one field of a parent record. */
export class JsonSubset extends Collection {
  get className() {
    return 'JsonSubset';
  }

  get fieldOwner() {
    return this.config.fieldOwner;
  }
}

/** Holds the list that stands in one field of a parent record. */
export class ArraySubset extends JsonSubset {
  get className() {
    return 'ArraySubset';
  }
}
