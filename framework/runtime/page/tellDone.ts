import { tellFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

interface Manner {
  /** In a dialog that waits for the member, in the message bar, or in the page's status box for some seconds. */
  form?: 'dialog' | 'bar' | 'box';
  sign?: 'success' | 'text';
  seconds?: number;
  /** Leads on. Without it the page goes back. */
  leave?: () => void;
}

/** Tells the member that something is done, and leads him back. A member who has left the page reads it in passing. */
export function tellDone(
  page: MbComponent<any, any>,
  message: string,
  { form = 'dialog', sign = 'success', seconds = 1.5, leave = () => page.goBack() }: Manner = {},
) {
  if (form === 'bar' || page.isRemoved) {
    MessageManager.show(message, 'success');
    leave();
  } else if (form === 'dialog') tellFirst(message, leave);
  else page.showHUD(message, sign, seconds, leave);
}
