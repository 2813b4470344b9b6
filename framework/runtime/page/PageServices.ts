import type { ReactNode } from 'react';
import { config, uriconfig } from '#/framework/core/config';
import { deviceEvents, type EventName, type Events } from '#/framework/core/emitter';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import { UsUtils } from '#/framework/core/session';
import { queryHelper } from '#/framework/data/queryHelper';
import { alert } from '#/framework/runtime/overlays/Alert5';
import type { MbPopContainer } from '#/framework/runtime/overlays/MbPopContainer';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { membersOf, type Holder } from '#/framework/runtime/page/holder';
import { PageNavigation } from '#/framework/runtime/page/PageNavigation';
import type { PageRootView } from '#/framework/runtime/page/PageRootView';
import { device } from '#/platform/device';
import { keyboard } from '#/platform/keyboard';
import { orientation } from '#/platform/orientation';

/** What a page's handlers find on it besides its own members: the busy sign, messages between pages, the phone. */
export abstract class PageServices<Props, State, Told = {}> extends PageNavigation<Props, State, Told> {
  /** The page or list row around an embedded page. */
  embeddedIn?: Holder;
  abstract readonly name: string;
  /** The func unit that the page stands for. */
  funcPath?: string;
  root?: PageRootView | null;
  pop?: MbPopContainer | null;
  protected readonly subscriptions = new Map<string, { remove(): void }>();

  /** The page member of that id: a control, a row, a data set. */
  getCmp(id: string) {
    const control = membersOf(this)[id];
    if (control === undefined) console.warn(`未找到组件 ${id}`);
    return control;
  }

  /** Embedded pages use the HUD and the pop layer of the page around them. */
  showHUD(title: any = t('common_loading'), mode?: string, delay?: number, callback?: () => void) {
    if (this.embeddedIn) this.getTopPage().showHUD(title, mode, delay, callback);
    else this.root?.hud?.show(title, mode, delay, callback);
  }

  dismissHUD() {
    if (this.embeddedIn) this.getTopPage().dismissHUD();
    else this.root?.hud?.dismiss();
  }

  /** The busy sign of a step that others, such as a list that has loaded, cannot take away. Answers how to end it. */
  holdHUD(title = t('common_loading')): () => void {
    return this.getTopPage().root?.hud?.hold(title) ?? (() => {});
  }

  /** Takes a step under the busy sign, which may say what is being done. */
  async whileBusy<Result>(step: () => Promise<Result>, title?: string) {
    const finish = this.holdHUD(title);
    try {
      return await step();
    } finally {
      finish();
    }
  }

  showWithContent(content: ReactNode, location?: 'top' | 'center' | 'bottom') {
    if (this.embeddedIn) this.getTopPage().showWithContent(content, location);
    else this.pop?.showWithContent(content, location);
  }

  setNavigationOptions(options: Record<string, any>) {
    this.props.navigation?.setOptions(options);
  }

  /** Listens to an app-wide event for as long as the page lives. */
  addListener<Name extends EventName>(event: Name, listener: (...news: Events[Name]) => void) {
    this.subscriptions.get(event)?.remove();
    const subscription = deviceEvents.on(event, listener);
    this.subscriptions.set(event, subscription);
    return subscription;
  }

  emit<Name extends EventName>(event: Name, ...news: Events[Name]) {
    deviceEvents.emit(event, ...news);
  }

  queryData(condition: any, modelFile: string, funcPath = this.funcPath) {
    return queryHelper.query(condition, modelFile, funcPath, { request, url: uriconfig.queryUrl, method: 'POST' });
  }

  getOrgValue(key: string) {
    return UsUtils.sharedInstance().getValue(key);
  }

  clean() {
    return UsUtils.sharedInstance().clean();
  }

  logout() {
    config.logout(this);
  }

  logoutNoConfirm() {
    config.logoutNoConfirm(this);
  }

  /** Before a step that saves: ends what is still being typed. */
  safeHandler() {
    MessageManager.goOn();
    return keyboard.dismiss();
  }

  lockToLandscape() {
    orientation.lockToLandscape();
  }

  lockToPortrait() {
    orientation.lockToPortrait();
  }

  /** Pages do not save: each of their data sets does. Whoever calls this is told so. */
  save() {
    alert(t('common_hint'), t('Page_hintSaveDeprecated'));
  }

  getTitle(): string {
    return this.name;
  }

  getChildren(): unknown[] {
    return [];
  }

  /** Always undefined: a page's file imports what it needs, and nobody keeps a table of that. */
  getImports(_name: string) {
    return undefined;
  }

  isObjEmpty(value: unknown) {
    return !value || (typeof value === 'object' && !Object.keys(value).length);
  }

  get OS() {
    return device.OS;
  }

  get isAndroid() {
    return device.OS === 'android';
  }

  get isIOS() {
    return device.OS === 'ios';
  }
}
