import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';

/** Tells the member that his form has been sent, and leads him back to where he came from. */
export function submitted(page: MbComponent<any, any>) {
  changed('orders');
  tellDone(page, '提交成功');
}
