import { Component } from 'react';
import { hooks } from '#/framework/core/hooks';
import { t } from '#/framework/core/i18n';
import { misnamed } from '#/framework/core/misnamed';
import type { Params } from '#/framework/data/Params';
import { cm, findPage, routeNameOf } from '#/framework/runtime/navigation/cm';
import type { FlowContext } from '#/framework/runtime/navigation/flows';
import * as navigation from '#/framework/runtime/navigation/navigation';
import { PushUtils, type PushConfig, type PushDescriptor, type PushExtra } from '#/framework/runtime/navigation/PushUtils';
import { openSignIn } from '#/framework/runtime/navigation/signInScreen';
import { showTab } from '#/framework/runtime/navigation/tabs';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { membersOf } from '#/framework/runtime/page/holder';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** What a page is given by whoever shows it: the navigator, a tab host or a host page. */
export interface PageProps {
  id?: string;
  /** The navigator's handle and route; embedded pages have neither. */
  navigation?: any;
  route?: { name: string; key: string; params?: Record<string, any> };
  /** The func unit that this page stands for, when a host names it. */
  path?: string;
  viewItemId?: string;
  nodeParent?: MbComponent;
  /** The page or list row around an embedded page. */
  parent?: any;
  /** A tab of a tab bar is told the route name of the page with the bar. */
  rootName?: string;
  pName?: string;
  pcId?: string;
  /** Work on the host's data sets instead of own ones. */
  datasetUnion?: boolean;
  /** First conditions, by data-set id. */
  pageQueryCondition?: Record<string, any>;
  style?: any;
}

/** Whether the app has that page. The server may name a newer one: the member then reads that, and stays where he is. */
function isInApp(routeName: string) {
  const isKnown = navigation.isRoute(routeName);
  if (!isKnown) hooks.showMessage(t('Page_comingSoon'), 'info');
  return isKnown;
}

/** How pages find each other, move on with data and answer. */
export abstract class PageNavigation<Props, State, Told = {}> extends Component<Props & PageProps, State> {
  /** Cancels the query that a push of this page has under way. */
  cancelRequest?: () => void;
  /** Waits for the scanner's answer. */
  _scanOptions?: { onEndEditing: (text: string) => void };

  protected get self() {
    return this as unknown as MbComponent;
  }

  // Finding pages

  /** The page that hosts this one, or the page itself. */
  getNodeParent(): MbComponent {
    const host = this.hostPage ?? this.props.route?.params?.nodeParent;
    return host && host !== this ? host.getNodeParent() : this.self;
  }

  /** The page around an embedded one. */
  abstract get hostPage(): MbComponent | undefined;

  /** The page with the frame: all others are parts of it. */
  abstract getTopPage(): MbComponent;

  getRouteName() {
    return this.props.route?.name;
  }

  get routeName() {
    return this.props.route?.name;
  }

  get routeKey() {
    return this.props.route?.key;
  }

  toRouteName(target: string) {
    return routeNameOf(target);
  }

  getPageRef(page: string) {
    return findPage(page);
  }

  getPageRefs(page: string) {
    return cm.getPageRefs(this.toRouteName(page));
  }

  getPageWithRouteName(routeName: string) {
    return cm.getPageRef(routeName);
  }

  getPushOriPage() {
    const from = this.getPush()?.fromPage;
    return from && cm.getPageRef(from);
  }

  // What the page was opened with

  getParams(): Record<string, any> | undefined {
    const own = this.props.route?.params;
    if (own) return own;
    const host = this.getNodeParent();
    return host === this.self ? undefined : host.getParams();
  }

  getAllParams() {
    return this.getParams();
  }

  /** The workflow that has opened this page. */
  get flow(): Partial<FlowContext> {
    return this.getParams()?.flow ?? {};
  }

  getPush(): PushDescriptor | undefined {
    return this.getParams()?.push;
  }

  /** What the opener has told this page: `PageWith<{ told: { FGUID: string } }>` says what that is. */
  getPushCustomData(): Told | undefined {
    return this.getPush()?.customData;
  }

  // Moving on

  push(node: string | PushConfig, extra?: PushExtra) {
    const push = typeof node === 'string' ? membersOf(this)[node]?.config : node;
    if (!push) return misnamed(this.self.name, `no push node ${node}`);
    return PushUtils.push(this.self, push, extra);
  }

  /** Shows the rows that a push asks for: when the page opens, and when it pushes to itself. */
  parsePush(descriptor?: PushDescriptor) {
    const conditions = PushUtils.parsePush(this.self, descriptor);
    for (const alias of Object.keys(this.self.datasetConfig)) this.loadDataSource(alias, conditions);
    return conditions;
  }

  mergePushData(rows: Record<string, any>[]) {
    PushUtils.mergePushData(this.self, rows);
  }

  getDsPushParams(alias: string, conditions: Record<string, Params>) {
    const dataSet = this.self.dataStateManager[alias];
    return conditions[dataSet?.id] ?? conditions[this.self.datasetConfig[alias].entityid];
  }

  loadDataSource(alias: string, conditions: Record<string, Params> = {}) {
    const page = this.self;
    const dataSet = membersOf(page)[alias];
    if (!dataSet) return;
    const pushed = this.getDsPushParams(alias, conditions);
    const given = this.props.pageQueryCondition?.[dataSet.id];
    if (pushed) dataSet.conditionManager.addPushCondition(pushed);
    else if (given) dataSet.conditionManager.addCondition(alias, given);
    else if (page.datasetConfig[alias].action !== 'autoAction' || dataSet.action === 'autoAction') return;

    if (pushed || given) page.showHUD(t('common_loading'), 'indicator', 30);
    if (pushed) page.opened = dataSet;
    const load = dataSet.load(pushed || given ? dataSet.conditionManager.getCondition() : undefined);
    // A failed load has been reported; the page is given back either way.
    load.catch(() => {}).finally(() => page.dismissHUD());
  }

  /** Closes the screens above this page, and shows the tabs that it stands in. */
  comeForward() {
    const { route } = this.getTopPage().props;
    if (!route || showTab(route.name)) return;
    const routes = navigation.getRoutes();
    const above = routes.length - 1 - routes.findIndex(({ key }) => key === route.key);
    if (above > 0) navigation.pop(above);
  }

  navigate(target: any, params?: Record<string, any>, mode?: string) {
    if (!this.isHere || (typeof target === 'string' && showTab(target))) return;
    if (!navigation.isReadyRef.current) return navigation.whenReady(() => this.navigate(target, params, mode));
    const handle = this.props.navigation;
    if (typeof target !== 'string' || !handle) return navigation.navigate(target, params, mode);
    const routeName = this.toRouteName(target);
    if (!isInApp(routeName)) return;
    if (mode === 'push') handle.push(routeName, params);
    else handle.navigate(routeName, params);
  }

  switchTabs(_tabs: any, routeName: string) {
    this.navigate(routeName);
  }

  replacePage(routeName = this.routeName!, params = this.props.route?.params, handle = this.getNodeParent().props.navigation) {
    if (this.isHere && isInApp(this.toRouteName(routeName))) handle.replace(this.toRouteName(routeName), params);
  }

  /** Opens a screen that ends a procedure, such as an application: the way back leads out of it. */
  concludeWith(routeName: string, params?: Record<string, any>) {
    if (this.isHere && isInApp(routeName)) navigation.concludeWith(routeName, params);
  }

  resetNavigationRoute(target: string, params?: Record<string, any>) {
    const routeName = this.toRouteName(target);
    if (navigation.isRoute(routeName)) navigation.resetRoutes([{ name: routeName, params }], 0);
    else alert(t('common_hint'), t('Page_hintNotFindRouteName', { routeName }));
  }

  /** Starts this page anew, wherever it lies in the stack. */
  reloadPage() {
    navigation.replaceRoute(this.routeKey!, this.routeName!, this.props.route?.params);
  }

  /** Whether the page is still open. A closed page must not lead the member anywhere, whatever it has waited for. */
  private get isHere() {
    return !this.self.getTopPage().isRemoved;
  }

  goBack({ delta = 1 } = {}) {
    if (!this.isHere) return;
    if (delta <= 1) return navigation.goBack();
    if (navigation.getRoutes().length > delta) navigation.pop(delta);
  }

  // Answering the opener

  /** Answers at once; the page stays until it goes back. */
  pushDataCallback(data?: any) {
    PushUtils.pushCallback(this.getPush(), data);
  }

  /** Goes back to the opener, or to the named page, with the answer. */
  pushCallback(target?: string, data?: any) {
    if (!this.isHere) return PushUtils.pushCallback(this.getPush(), data);
    const push = this.getPush();
    const name = target ? this.toRouteName(target) : push?.fromPage;
    if (!name) return this.goBack();
    // A tab's page takes its answer itself: it has no parameters of its own.
    if (showTab(name)) return PushUtils.pushCallback(push && { ...push, fromPage: name }, data);
    const params = push && { callback: { type: 'push', pushId: push.id, data } };
    navigation.navigate({ name: this.toRouteName(name), merge: true, params });
  }

  /** Takes an answer that came with the route's parameters, once. */
  __handleCallbackEvent() {
    const page: Record<string, any> = this.self;
    const answer = this.props.route?.params?.callback;
    if (!answer) return;
    this.props.navigation?.setParams({ callback: undefined });
    const { type, pushId, data, dsName } = answer;
    if (type === 'push') {
      [page, ...page.tabPages].find((candidate) => candidate[pushId])?.[pushId].callback(data);
    } else if (type === 'data_update') {
      const dataSet = page[dsName];
      if (!dataSet) return console.warn('callback 返回数据集不存在，请核查！', dsName);
      const [first, ...more] = [data].flat();
      if (!dataSet.data.length) dataSet.add({});
      Object.assign(dataSet.curRecord, first);
      if (more.length) dataSet.add(more);
    }
  }

  scanCode(onEndEditing: (text: string) => void) {
    this._scanOptions = { onEndEditing };
    navigation.navigate('Scan', { routeName: this.getRouteName() ?? this.getNodeParent().getRouteName(), id: '_scanOptions' });
  }

  navigateToLogin() {
    openSignIn();
  }
}
