import { Store, useStore } from '#/framework/runtime/overlays/store';

/** Another object here has all open pages drawn anew: the member has chosen the size of texts, or a colour. */
export const look = new Store({});

export const lookChanged = () => look.set({});

/** For parts that are otherwise drawn anew only when their properties change. */
export const useLook = () => useStore(look);
