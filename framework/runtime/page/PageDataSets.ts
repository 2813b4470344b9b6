import { uriconfig } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import type { Collection } from '#/framework/data/Collection';
import type { DataSetConfig, Subject } from '#/framework/data/DataSetConfig';
import { DataSetContainer } from '#/framework/data/DataSetContainer';
import { Params } from '#/framework/data/Params';
import { Where } from '#/framework/data/Where';
import type { FlowOrder, FlowTask } from '#/framework/runtime/navigation/flows';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { DataStateManager } from '#/framework/runtime/page/DataStateManager';
import { membersOf } from '#/framework/runtime/page/holder';
import type { PageDeclaration } from '#/framework/runtime/page/MbComponent';
import { PageServices } from '#/framework/runtime/page/PageServices';
import { configured, takePrepared } from '#/framework/runtime/page/prepared';
import { temporaryAdapter } from '#/framework/runtime/page/TemporaryUtils';

/** The data sets of a page: how they come to be, what they load, and when they load anew. */
export abstract class PageDataSets<Props, State, Told = {}> extends PageServices<Props, State, Told> {
  readonly dataStateManager = new DataStateManager(this.self);
  /** Alias to configuration: the model and what the page says of it. */
  datasetConfig: Record<string, any> = {};
  datasets: Collection[] = [];
  /** The data set with the row that the opener has asked for. */
  opened?: Collection;
  /** Whether the page works on the data sets of its host. */
  unionDs = false;
  private ownContainer?: DataSetContainer;
  /** Cancels the requests of a page that closes before its data sets are there, so that none of them loads or complains. */
  protected readonly creation = new AbortController();

  abstract readonly declaration: PageDeclaration<any>;
  abstract readonly viewItemId?: string;
  abstract readonly isRemoved: boolean;
  abstract redraw(): void;
  /** Runs when the data sets are there or could not be had: shows the page, or why it cannot be shown. */
  protected abstract endLoading(failure?: string): void;

  // For pages

  getValue(alias: string, field: string) {
    return membersOf(this)[alias]?.data[0]?.[field];
  }

  getDatasetCId(dataSet: any) {
    return Object.keys(this.datasetConfig).find((alias) => this.datasetConfig[alias].id === dataSet.id);
  }

  initDataSetConfig(alias: string) {
    const { pageSize } = this.datasetConfig[alias];
    if (pageSize) membersOf(this)[alias].pageSize = pageSize;
  }

  initQueryParam(alias: string, join: 'and' | 'or' = 'and') {
    const dataSet = membersOf(this)[alias];
    const param = new Params({ returnTotal: dataSet.returnTotal });
    const where = new Where({ join });
    where.setPage(1, dataSet.pageSize);
    param.setWhere(where);
    return param;
  }

  getFlowStore(id: string) {
    const dataSet = this.dsContainer.getDataSet(id);
    if (!dataSet) alert(t('common_hint'), t('Page_hintFlowDataSetNull', { name: id }));
    return dataSet;
  }

  // Creating them

  /** The container that makes and keeps the data sets: the host's, or one of the page's own, made when it is first needed. */
  get dsContainer(): DataSetContainer {
    if (this.unionDs) return this.getNodeParent().dsContainer;
    this.ownContainer ??= new DataSetContainer({
      request: (description) => request({ signal: this.creation.signal, ...description }),
      saveUrl: uriconfig.saveUrl,
      queryUrl: uriconfig.queryUrl,
      datasetUrl: uriconfig.datasetUrl,
      policyUrl: uriconfig.policyUrl,
      temporary: temporaryAdapter(this.getRouteName() ?? '', this.viewItemId),
    });
    return this.ownContainer;
  }

  protected declareDataSets(datasets: Record<string, DataSetConfig>) {
    for (const [alias, usage] of Object.entries(datasets)) this.datasetConfig[alias] = configured(alias, usage);
  }

  createDataSet() {
    this.unionDs = !!this.props.datasetUnion && this.getNodeParent() !== this.self;
    const aliases = Object.keys(this.datasetConfig);
    if (!aliases.length) return this.endLoading();

    const prepared = takePrepared(this.declaration);
    if (prepared) {
      this.ownContainer = prepared.container;
      return this.complete(prepared.dataSets);
    }

    const existing = (alias: string) => this.unionDs && this.dsContainer.getDataSet(this.datasetConfig[alias].id);
    const shared = Object.fromEntries(aliases.flatMap((alias) => (existing(alias) ? [[alias, existing(alias)]] : [])));
    const configurations = aliases.filter((alias) => !(alias in shared)).map((alias) => ({ ...this.datasetConfig[alias] }));

    const { order, task } = this.flow;
    const policy = order
      ? { modelPath: order.fmodelpath, taskguid: task?.ftaskguid }
      : this.declaration.saves && this.funcPath && { modelPath: this.funcPath, taskguid: this.viewItemId };
    if (!configurations.length || !policy) {
      return this.complete({ ...shared, ...this.dsContainer.createDataSets(configurations) });
    }
    this.dsContainer.remoteCreatePolicyDataSet(policy, configurations).then(
      (created) => {
        if (this.isRemoved) return;
        this.complete({ ...shared, ...created });
        if (order) this.openFlowOrder(order, task);
      },
      () => {
        if (!this.isRemoved) this.endLoading(t('Page_hintCreatePolicyDataSetError'));
      },
    );
  }

  private complete(dataSets: Record<string, any>) {
    this.join(dataSets);
    this.endLoading();

    // Where only the host shows the parent, its rows came before these children were there: they load now.
    for (const child of this.unionDs ? this.datasets : []) {
      const store = child.className === 'ChildCollection' && membersOf(child).curStore;
      const parent = store && store.parent;
      if (parent && !this.datasets.includes(parent.store) && !parent.isNew && !store.lastParam && !store.loading) {
        store.loadDataByParent();
      }
    }
  }

  /** Further data sets, with the fields that the server's policy permits. Answers nothing when it gives none. */
  async createPolicyDataSet(
    datasets: Record<string, DataSetConfig>,
    modelPath = this.props.path,
    taskguid = this.flow.task?.ftaskguid,
  ) {
    this.declareDataSets(datasets);
    const configurations = Object.keys(datasets).map((alias) => ({ ...this.datasetConfig[alias] }));
    const created = await this.dsContainer
      .remoteCreatePolicyDataSet({ modelPath, taskguid }, configurations)
      .catch(() => undefined);
    if (!created || this.isRemoved) return undefined;
    this.join(created);
    return created;
  }

  private join(dataSets: Record<string, any>) {
    for (const [alias, dataSet] of Object.entries(dataSets)) {
      membersOf(this)[alias] = dataSet;
      this.datasets.push(dataSet);
      this.dataStateManager.registerDateset(dataSet, alias);
    }
  }

  private openFlowOrder(order: FlowOrder, task?: FlowTask) {
    const dataSet = this.getFlowStore(order.datasetId ?? 'WithdrawEntity');
    if (!dataSet || dataSet.action === 'orderNumberAction') return;
    const number = dataSet.getNumberField()?.name;
    if (number && order.fordernumber) {
      this.opened = dataSet as Collection;
      dataSet.load({ [number]: order.fordernumber });
    }
    // A new order begins with its defaults.
    if (!order.fordernumber) dataSet.add({});
    if (Number(task?.readonly) === 1) dataSet.setReadonly(true);
  }

  // Loading

  /**
   * Loads the rows that the page around this one names now, or else those that the opener has named. Conditions that the
   * opener has pushed count more than what he has named.
   */
  loadGiven(now?: Record<string, any>) {
    if (!now && this.getPush()?.queryCdions) return;
    const named: Record<string, any> = now ?? this.getPushCustomData() ?? {};
    for (const [alias, { given }] of Object.entries(this.datasetConfig)) {
      if (!given) continue;
      const dataSet: Collection = membersOf(this)[alias];
      const fields = typeof given === 'string' ? { [given]: given } : (given as Record<string, string>);
      const values = Object.fromEntries(Object.entries(fields).map(([field, name]) => [field, named[name]]));
      if (Object.values(values)[0]) {
        void dataSet.load(values);
        continue;
      }
      dataSet.standing = 'here';
      this.redraw();
    }
  }

  /**
   * Loads the data sets anew that follow these subjects; without any, all that follow something or have failed. A data set that
   * is being edited stays as it is.
   */
  protected follow = (subjects?: Subject[], loads: Promise<unknown>[] = [], dataSets = this.datasets) => {
    for (const dataSet of dataSets) {
      const followed: Subject[] = [dataSet.config.follows ?? []].flat();
      const isDue = followed.length > 0 || dataSet.standing === 'failed';
      const isMeant = subjects ? followed.some((subject) => subjects.includes(subject)) : isDue;
      if (isMeant && dataSet.standing && !dataSet.getDirty()) loads.push(dataSet.refresh());
    }
  };

  protected loadFirstRows() {
    if (this.isRemoved) return;
    const conditions = this.parsePush(this.getPush());
    if (this.self.tabPages.length || this.getNodeParent() !== this.self || this.props.pName === 'MbTabs') return;
    const known = (key: string) => this.datasets.some(({ id, entityid }) => id === key || entityid === key);
    const lost = Object.keys(conditions).find((key) => !known(key));
    if (lost) alert(t('common_hint'), `下推数据集"${lost}"找不到接收者！请检查配置！`);
  }

  // Saving

  /** Saves of a workflow page carry its task and order. */
  _setFlowSaveExtraParam(options: any) {
    const { task, order } = this.flow;
    if (!task?.ftaskguid && !order?.fordernumber) return;
    options.requestParam ??= {};
    if (task?.ftaskguid) options.requestParam.ftaskguid = task.ftaskguid;
    if (order?.fordernumber) options.requestParam.fnumber = order.fordernumber;
  }

  protected leaveDataSets() {
    const leave = () => {
      this.dataStateManager.cleanDatasetListener();
      if (!this.unionDs) for (const dataSet of this.datasets) dataSet.dispose?.();
    };
    // Saves that are under way still tell the opener how they have ended.
    const saves = this.datasets.filter(({ isBusySaving }) => isBusySaving).map((dataSet) => dataSet.save());
    if (saves.length) void Promise.allSettled(saves).then(leave);
    else leave();
  }
}
