import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { deviceEvents } from '#/framework/core/emitter';
import { misnamed } from '#/framework/core/misnamed';
import { projectPath } from '#/framework/core/projectPath';
import { UsUtils } from '#/framework/core/session';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import type { DataSetConfig } from '#/framework/data/DataSetConfig';
import { FocusAwareStatusBar } from '#/framework/runtime/layout/FocusAwareStatusBar';
import { look } from '#/framework/runtime/layout/look';
import { cm } from '#/framework/runtime/navigation/cm';
import { MbPushData } from '#/framework/runtime/navigation/MbPushData';
import type { PushConfig } from '#/framework/runtime/navigation/PushUtils';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { attend } from '#/framework/runtime/overlays/Alert5';
import { MbPopContainer } from '#/framework/runtime/overlays/MbPopContainer';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changeEvent } from '#/framework/runtime/page/changes';
import { handlerName, type Handlers } from '#/framework/runtime/page/handlers';
import { HolderContext, membersOf, type Holder } from '#/framework/runtime/page/holder';
import { PageDataSets } from '#/framework/runtime/page/PageDataSets';
import type { PageProps } from '#/framework/runtime/page/PageNavigation';
import { MissingRecord, PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { PageRootView } from '#/framework/runtime/page/PageRootView';
import { loadPageTexts } from '#/framework/runtime/page/pageTexts';
import { TemporaryDataOffer } from '#/framework/runtime/page/TemporaryDataOffer';
import { afterInteractions } from '#/platform/afterInteractions';

/** How a page's frame looks; a handler can change it with `setState`. */
interface PageLook {
  pageBackgroundColor?: string;
  /** False when the page reaches the edge of the screen below, and makes room for gesture bar and keyboard itself. */
  useSafeArea?: boolean;
  statusBarStyle?: 'light-content' | 'dark-content';
}

interface FrameState extends PageLook {
  __loading?: boolean;
  __loadingError?: string;
}

/**
 * A page that has something of its own. It names the type once, for its handlers, steps, view and `usePage()`:
 * `type CartPage = PageWith<{ cart: Cart; state: { isOpen: boolean } }>`. `props` are what the page around it tells it,
 * `told` what its opener does.
 */
export type PageWith<Own> = MbComponent<PartOf<Own, 'props'>, PartOf<Own, 'state'>, PartOf<Own, 'told'>> &
  Omit<Own, 'props' | 'state' | 'told'>;

type PartOf<Own, Name extends string> = Own extends { [Part in Name]: infer Found } ? Found : {};

type PropsOf<Page> = Page extends MbComponent<infer Props, any, any> ? Props : never;
type StateOf<Page> = Page extends MbComponent<any, infer State, any> ? State : never;
type ToldOf<Page> = Page extends MbComponent<any, any, infer Told> ? Told : never;

/** All that a page says of itself. */
export interface PageDeclaration<Page = MbComponent> {
  /** Data sets by their alias. */
  datasets?: Record<string, DataSetConfig<ToldOf<Page>>>;
  /** Whether the page's data sets save. The server then says before it opens which of their fields may be edited. */
  saves?: boolean;
  /** Ways to other pages by the push node's id. */
  pushes?: Record<string, PushConfig>;
  /** What happens: the page's func module. */
  handlers?: Handlers;
  look?: PageLook;
  /** The page's first state. */
  state?: Partial<StateOf<Page>>;
  /** Choices that the page's fields offer. */
  enumEntity?: { columns: { name: string; label: string }[]; sourceDatas: Record<string, any>[] }[];
  /** The page's place, 'pelv/APP/ShouYe/view/ShouYe'. The build writes it from the file's own. */
  viewPath?: string;
  /** What the page shows, drawn anew whenever its state changes. */
  render?(this: Page): ReactNode;
}

/** Makes a page of its declaration: `page<CartPage>({ … })`. */
export const page = <Page extends MbComponent<any, any> = MbComponent>(declaration: PageDeclaration<Page>) =>
  class extends MbComponent<PropsOf<Page>, StateOf<Page>, ToldOf<Page>> {
    static declaration = declaration as PageDeclaration<any>;
  };

/**
 * The page base: turns a declaration into a running screen. The page's data sets, push nodes and controls are its
 * members, each under its id.
 */
export class MbComponent<Props = {}, State = {}, Told = {}> extends PageDataSets<Props, State & FrameState, Told> implements Holder {
  static contextType = HolderContext;
  static declaration: PageDeclaration<any> = {};

  viewItemId?: string;
  tabPages: MbComponent[] = [];
  /** The embedded pages, which the member sees together with this one. */
  private readonly parts = new Set<MbComponent<any, any>>();
  showKeyboardAvoidingView = true;

  private readonly table: Record<string, (...args: any[]) => any>;
  private waiting: (() => void)[] = [];
  private navigatorSubscriptions: (() => void)[] = [];
  private hearing: { remove(): void }[] = [];
  private started = false;
  private mounted = false;
  /** Whether a data set has changed between the first drawing and the mounting: the page is drawn once more then. */
  private isOutdated = false;
  private shown = false;
  /** Whether the member looks at the page. */
  isFocused = false;
  private wasSeen = false;
  isRemoved = false;
  /** The names under which `cm` finds the page. */
  private names: string[] = [];

  constructor(props: Props & PageProps, context?: Holder | null) {
    super(props);
    const { datasets = {}, handlers = {}, look, state, pushes = {} } = this.declaration;
    this.embeddedIn = props.parent ?? (props.navigation ? undefined : context);
    this.table = handlers as Record<string, (...args: any[]) => any>;
    this.state = { __loading: true, ...look, ...state } as State & FrameState;
    this.declareDataSets(datasets);
    for (const [id, push] of Object.entries(pushes)) membersOf(this)[id] = new MbPushData(this as MbComponent, id, push);
    if (/MbTab/.test(props.pcId ?? props.pName ?? '')) this.showKeyboardAvoidingView = false;
    if (props.route?.params?.presentation === 'transparentModal') {
      this.setNavigationOptions({ presentation: 'transparentModal', animation: 'fade' });
    }
  }

  // Declarations

  get page() {
    return this as MbComponent;
  }

  get declaration(): PageDeclaration<any> {
    return (this.constructor as typeof MbComponent).declaration;
  }

  /** The name of the page's file. */
  get name() {
    return this.viewPath.split('/').pop()!;
  }

  get viewPath() {
    return this.declaration.viewPath ?? '';
  }

  get enumEntity() {
    return this.declaration.enumEntity ?? [];
  }

  /** The view's path as the server writes it. */
  get bizPath() {
    const [, , ...folders] = this.viewPath.split('/');
    const name = folders.pop();
    return projectPath(['APP', ...folders.slice(0, -1)].join('/'), 'view', `${name}.mbv`);
  }

  get hostPage() {
    return this.props.nodeParent ?? this.embeddedIn?.page;
  }

  getTopPage(): MbComponent {
    const around = this.embeddedIn?.page;
    return around ? around.getTopPage() : (this as MbComponent);
  }

  // Handlers

  hasHandler(name: string) {
    return name in this.table;
  }

  /** Runs a handler by its name, as other pages do. Ask `hasHandler` first where there may be none. */
  callEventFunc(name: string, ...args: any[]) {
    if (!this.hasHandler(name)) return misnamed(this.name, `no handler ${name}`);
    return attend(() => this.table[name].apply(this, args));
  }

  /** Runs the handler of an event, if the page has one. */
  raise(event: string, id: string, ...args: any[]) {
    const name = handlerName(event, id);
    return this.hasHandler(name) ? this.callEventFunc(name, ...args) : undefined;
  }

  /** Runs a handler of the page around this one, if there is a page and it has that handler. */
  tellHost(name: string, ...args: any[]) {
    return this.hostPage?.hasHandler(name) ? this.hostPage.callEventFunc(name, ...args) : undefined;
  }

  /** Hooks are named '__didMount_<Page>'; a page has one of each, whatever page its name ends in. */
  private hook(moment: string) {
    const name = Object.keys(this.table).find((candidate) => candidate.startsWith(`__${moment}_`));
    if (name) this.callEventFunc(name);
  }

  // Life

  /** Runs before the first drawing, when the page's own members are all in place. */
  private start() {
    this.started = true;
    this.initFuncConfig();
    this.hook('initPage');
    const texts = this.viewPath && loadPageTexts(this.bizPath);
    // Rows that came before the page is drawn would find handlers without their controls.
    if (texts) void texts.then(() => !this.isRemoved && this.createDataSet());
    else this.createDataSet();
  }

  private initFuncConfig() {
    const { path, viewItemId, route } = this.props;
    const func = route?.params?.func;
    const host = this.getNodeParent();
    if (path?.endsWith('.func')) [this.funcPath, this.viewItemId] = [path, viewItemId];
    else if (func) [this.funcPath, this.viewItemId] = [func.path, func.__viewItemId || func.viewItemId];
    else if (host !== this) [this.funcPath, this.viewItemId] = [host.funcPath, host.viewItemId];
  }

  protected endLoading(failure?: string) {
    if (failure) this.setFrame({ __loadingError: failure });
    // First the page's body takes the place of the loading view, then everything else begins.
    else if (this.mounted) this.setFrame({ __loading: false }, () => setTimeout(() => this.begin(), 100));
    else (this.state as any).__loading = false;
  }

  /** The page or list row that has this page as a member, under its id. */
  private get holder(): Holder | undefined {
    return this.embeddedIn ?? this.props.nodeParent;
  }

  componentDidMount() {
    this.mounted = true;
    const { id, navigation } = this.props;
    if (id && this.holder) this.holder[id] = this;
    if (/MbTab/.test(this.props.pcId ?? this.props.pName ?? '')) this.hostPage?.tabPages.push(this as MbComponent);
    this.names = this.registeredNames();
    for (const name of this.names) cm.addPageRef(name, this);
    if (navigation) {
      this.navigatorSubscriptions = [
        // When a sign-in closes, a page beneath it may hear of the focus although it is closing itself.
        navigation.addListener('focus', () => this.setFocus(navigation.isFocused())),
        navigation.addListener('blur', () => this.setFocus(false)),
      ];
      // A page whose code had to be loaded first has missed the event.
      this.setFocus(navigation.isFocused());
    } else this.hostPage?.parts.add(this);
    this.hearing = [
      deviceEvents.on(changeEvent, this.follow),
      deviceEvents.on(signInEvent, () => UsUtils.lgToken && this.follow()),
      { remove: look.subscribe(() => this.redraw()) },
    ];
    if (!this.state.__loading) this.begin();
    if (this.isOutdated) this.forceUpdate();
  }

  componentDidUpdate() {
    if (this.props.route?.params?.callback) this.__handleCallbackEvent();
  }

  /** A page is found by its route and, when it is the only one there, by its place. */
  private registeredNames() {
    const place = this.viewPath && PublicUtils.parsePagePath(this.viewPath);
    const names = [this.getRouteName(), place].filter((name): name is string => !!name);
    return [...new Set(names)].filter((name) => name === this.getRouteName() || !cm.getPageRef(name));
  }

  private setFocus(isFocused: boolean) {
    if (isFocused === this.isFocused) return;
    this.isFocused = isFocused;
    if (isFocused) MessageManager.goOn();
    if (!this.shown) return;
    if (isFocused) this.beSeen();
    else this.hook('didHide');
  }

  /** Runs when the member looks at the page, for the first time or again. */
  private beSeen() {
    this.hook('didShow');
    if (this.wasSeen) {
      this.hook('didReturn');
      this.catchUp();
    }
    this.wasSeen = true;
  }

  /** Loads anew what may have changed meanwhile. Rows that are on their way already, as after a saved address, are left. */
  private catchUp() {
    this.follow(undefined, undefined, this.datasets.filter(({ standing }) => standing !== 'asked'));
    for (const part of this.parts) part.catchUp();
  }

  /** Begins the page's life, once: as soon as its data sets are there and it is drawn. */
  private begin() {
    if (this.shown || !this.mounted || this.isRemoved) return;
    this.shown = true;
    for (const action of this.waiting.splice(0)) action();
    this.loadGiven();
    this.hook('didMount');
    if (this.isFocused) this.beSeen();
    if (Object.keys(this.datasetConfig).length) afterInteractions(() => this.loadFirstRows());
  }

  componentWillUnmount() {
    this.hook('willUnmount');
    this.isRemoved = true;
    if (this.state.__loading) this.creation.abort();
    const { id } = this.props;
    if (id && this.holder?.[id] === this) delete this.holder[id];
    const host = this.hostPage;
    host?.parts.delete(this);
    if (host?.tabPages) host.tabPages = host.tabPages.filter((page: unknown) => page !== this);
    for (const subscription of this.subscriptions.values()) subscription.remove();
    for (const leave of this.navigatorSubscriptions) leave();
    for (const event of this.hearing) event.remove();
    for (const name of this.names) cm.popPageRef(name, this);
    this.cancelRequest?.();
    this.leaveDataSets();
  }

  // Unsaved work

  checkShouldShowTempData() {
    if (this.flow.task?.ftaskguid) return false;
    const push = this.getPush();
    return push?.wakeupTempData ?? !(push?.type === 'pushview' && push.queryCdions);
  }

  /** Offers unsaved work of an earlier visit. */
  showTempDataHUD(dataSet: any, saved: any) {
    if (!this.shown) return void this.waiting.push(() => this.showTempDataHUD(dataSet, saved));
    if (!this.checkShouldShowTempData()) return;
    const restore = () => {
      dataSet.restoreData(saved);
      this.dataStateManager.renderPageComponent(this.getDatasetCId(dataSet)!, dataSet);
    };
    this.showWithContent(<TemporaryDataOffer restore={restore} close={() => this.getTopPage().pop?.dismiss()} />);
  }

  // Drawing

  private setFrame(frame: FrameState, then?: () => void) {
    this.setState(frame as State & FrameState, then);
  }

  /** Draws the page anew, since a data set stands otherwise now. */
  redraw() {
    if (this.mounted && !this.isRemoved) this.forceUpdate();
    else this.isOutdated = true;
  }

  /** Whether the row that a form was opened with has never come. The page says so itself: the form would save a new one. */
  get lacksRecord() {
    return !!this.declaration.saves && this.opened?.standing === 'failed' && !this.opened.lastParam;
  }

  /** Asks for all that has not come. What was typed where the row should stand must not keep it away. */
  private askAgain = () => {
    this.opened!.setDirty(false);
    this.follow();
  };

  /** What the page shows. */
  __render(): ReactNode {
    return this.declaration.render?.call(this) ?? (this.embeddedIn ? null : <Text style={{ textAlign: 'center' }}>Empty page!</Text>);
  }

  render() {
    if (!this.started) this.start();
    this.isOutdated = false;
    const { style } = this.props;
    const { __loading, pageBackgroundColor = DefaultTheme.pageBackgroundColor } = this.state;
    const body = (
      <HolderContext.Provider value={this}>
        {__loading ? this.__renderLoading() : this.__render()}
        {this.lacksRecord && <MissingRecord retry={this.askAgain} />}
      </HolderContext.Provider>
    );
    // A part of another page brings no frame of its own: a list may show twenty.
    if (this.embeddedIn && !this.props.pName) return <View style={style}>{body}</View>;

    const { useSafeArea = true, statusBarStyle = DefaultTheme.statusBarStyle } = this.state;
    return (
      <PageRootView
        ref={(root: PageRootView | null) => void (this.root = root)}
        showKeyboardAvoidingView={this.showKeyboardAvoidingView}
        useSafeArea={useSafeArea}
        isInTab={!!this.props.pName}
        style={[{ backgroundColor: pageBackgroundColor }, style]}
      >
        <FocusAwareStatusBar navigation={this.props.navigation} animated barStyle={statusBarStyle} />
        <View style={{ flex: 1 }}>{body}</View>
        <MbPopContainer ref={(pop: MbPopContainer | null) => void (this.pop = pop)} />
      </PageRootView>
    );
  }

  __renderLoading() {
    const retry = () => {
      this.setFrame({ __loadingError: undefined });
      this.createDataSet();
    };
    const isWhole = !this.embeddedIn || this.props.pName === 'MbTabBar';
    return <PagePlaceholder isWhole={isWhole} failure={this.state.__loadingError} retry={retry} />;
  }
}
