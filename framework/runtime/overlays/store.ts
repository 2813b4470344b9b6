/*
 * Keeps one value outside React and calls its subscribers on each `set`; `useStore` redraws a
 * component from it.
 */
import { useSyncExternalStore } from 'react';

/** A value outside the views that views follow. */
export class Store<Value> {
  private listeners = new Set<() => void>();

  constructor(private value: Value) {}

  /**
   * An arrow field, like `subscribe`, because `useStore` passes it on without its object.
   */
  get = () => this.value;

  /**
   * Pass a new value instead of changing the old one: React compares snapshots by identity.
   */
  set(value: Value) {
    this.value = value;
    for (const listener of this.listeners) listener();
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

export const useStore = <Value>(store: Store<Value>) => useSyncExternalStore(store.subscribe, store.get, store.get);
