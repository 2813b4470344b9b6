import { tellFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** The member reads that it is done, and is back where he came from. Who has left already reads it in passing. */
export function tellDone(page: MbComponent<any, any>, message: string) {
  if (page.isRemoved) MessageManager.show(message, 'success');
  else tellFirst(message, () => page.goBack());
}
