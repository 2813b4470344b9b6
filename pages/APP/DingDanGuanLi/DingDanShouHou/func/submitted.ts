import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';

/** The member reads that it has been sent, and is back at the list from which he came. */
export function submitted(page: MbComponent<any, any>) {
  changed('orders');
  tellDone(page, '提交成功');
}
