import { tellFirst } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** The member reads that it has been sent, and is back at the list from which he came. */
export function submitted(page: MbComponent<any, any>) {
  changed('orders');
  tellFirst('提交成功', () => page.goBack());
}
