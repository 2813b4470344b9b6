import { pageOfFuncUnit } from '#/framework/runtime/navigation/funcUnits';
import { PushUtils, type PushConfig } from '#/framework/runtime/navigation/PushUtils';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** A page's way to another page, declared in its `pushes`. The answer arrives at the handler 'callback_<id>'. */
export class MbPushData {
  /** Stops the push: the page's handler 'beforePush_<id>', which gets this node, may set it. */
  cancel = false;
  readonly config: PushConfig;

  constructor(
    private readonly page: MbComponent,
    readonly id: string,
    declaration: PushConfig,
  ) {
    const { shows, ...config } = declaration;
    this.config = { ...config, ...(shows && viewOf(shows)), id };
  }

  onPress = (extra?: { data?: any; navigationType?: PushConfig['navigationType'] }) =>
    PushUtils.push(this.page, this.config, extra);

  /**
   * Asks the server beforehand which page opens, so that a later push neither waits nor fails on that question. Done `quietly`
   * it keeps nobody busy, and a failure is no news: the push will ask again.
   */
  async prepare({ quietly = false } = {}) {
    const { func, viewItemId } = this.config;
    if (!func) return;
    if (quietly) await pageOfFuncUnit(func, viewItemId, false).catch(() => {});
    else await this.page.whileBusy(() => pageOfFuncUnit(func, viewItemId));
  }

  /** Whoever tells the other page something names its type: `push<Told>({ FGUID })`. */
  push<Told extends object = never>(data?: NoInfer<Told>) {
    return this.onPress(data ? { data } : undefined);
  }

  callback(data?: any) {
    this.page.raise('callback', this.id, data);
  }

  beforePush(extra: any) {
    this.cancel = false;
    this.page.raise('beforePush', this.id, this, extra);
  }
}

const viewOf = ([model, fields]: NonNullable<PushConfig['shows']>): PushConfig => ({
  type: 'pushview',
  targetDataSource: model.id ?? model.entityid,
  queryCdions: Object.entries(fields).map(([target, given]) =>
    typeof given === 'string' ? { target, source: given } : { target, expr: given },
  ),
});
