import type { ReactNode } from 'react';
import { Store } from '#/framework/runtime/overlays/store';

interface Layer {
  key: number;
  content: ReactNode;
  /** Above those that open later, too. */
  onTop: boolean;
}

/** The views that lie over the whole app, lowest first. `OverlayHost` draws them. */
export const layers = new Store<readonly Layer[]>([]);

let count = 0;

/** Lays a view over every screen until it is removed. */
export function showOverlay(content: ReactNode, { onTop = false } = {}) {
  const key = ++count;
  const place = (layer: Layer) => [...layers.get(), layer].sort((a, b) => Number(a.onTop) - Number(b.onTop));
  layers.set(place({ key, content, onTop }));
  return {
    update: (next: ReactNode) =>
      layers.set(layers.get().map((layer) => (layer.key === key ? { ...layer, content: next } : layer))),
    remove: () => layers.set(layers.get().filter((layer) => layer.key !== key)),
  };
}

export type Overlay = ReturnType<typeof showOverlay>;
