import { PushUtils, type PushConfig } from '#/framework/runtime/navigation/PushUtils';
import { handlerName } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** A page's way to another page, declared in its `pushes`. The answer arrives at the handler 'callback_<id>'. */
export class MbPushData {
  /** Set `cancel` in here to stay. */
  beforePush?: (node: MbPushData, extra: any) => void;
  cancel = false;
  readonly config: PushConfig;

  constructor(
    private readonly page: MbComponent,
    readonly id: string,
    declaration: PushConfig,
  ) {
    this.config = { ...declaration, id };
  }

  onPress = (extra?: { data?: any; navigationType?: PushConfig['navigationType'] }) =>
    PushUtils.push(this.page, this.config, extra);

  push(data?: any) {
    return this.onPress(data ? { data } : undefined);
  }

  callback(data?: any) {
    this.page.callEventFunc(handlerName('callback', this.id), data);
  }
}
