import { config, uriconfig } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { misnamed } from '#/framework/core/misnamed';
import { request } from '#/framework/core/request';
import type { Entity, Row } from '#/framework/data/entity';
import { Params } from '#/framework/data/Params';
import { queryHelper } from '#/framework/data/queryHelper';
import { addsCondition, Where } from '#/framework/data/Where';
import { cm } from '#/framework/runtime/navigation/cm';
import { openFlow, type FlowContext } from '#/framework/runtime/navigation/flows';
import { pageOfFuncUnit } from '#/framework/runtime/navigation/funcUnits';
import type { MbPushData } from '#/framework/runtime/navigation/MbPushData';
import { whenReady } from '#/framework/runtime/navigation/navigation';
import { alert, alertFailure } from '#/framework/runtime/overlays/Alert5';
import { membersOf } from '#/framework/runtime/page/holder';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export type Expression = (this: MbComponent) => any;

/** Where a page goes and what it takes along. */
export interface PushConfig {
  id?: string;
  /** 'pushview' hands over conditions, 'condadd' and 'customData' records to add. Without a type the page just opens. */
  type?: '' | 'pushview' | 'condadd' | 'customData';
  /** The target: a page's name, route name or view path … */
  page?: string;
  /** … or the func unit that the server resolves into a page … */
  func?: string;
  __viewItemId?: string;
  viewItemId?: string;
  /** … or the workflow whose page opens. */
  flow?: string;
  /** 'conclude' closes the screens on the way there, 'relaunch' the first one, too. */
  navigationType?: 'navigate' | 'push' | 'replace' | 'conclude' | 'relaunch' | 'transparentModal';
  /**
   * The rows that the target shows, in short: `[AddressBook, { FGUID: 'FGUID' }]` are those of its model whose fields have
   * the values of ours.
   */
  shows?: [Entity, Record<string, string | Expression>];
  /** The data set here that gives the values, and the one on the target that takes them. */
  dataSource?: string;
  targetDataSource?: string;
  queryCdions?: QueryCondition[];
  customAddDatas?: { source?: string; target: string; expr?: Expression }[];
  returnField?: Record<string, string>;
  returnMoreFields?: { targetId: string; sourcId: string; targetFields: string[]; sourceFields: string[] }[];
  wakeupTempData?: boolean;
  data?: Row[];
}

export interface QueryCondition {
  source?: string;
  target?: string;
  sign?: string;
  dataType?: string;
  expr?: Expression;
  value?: any;
}

export interface PushExtra {
  data?: any;
  navigationType?: PushConfig['navigationType'];
  flow?: FlowContext;
}

/** What the opened page finds in its route parameters. */
export interface PushDescriptor extends Omit<PushConfig, 'func' | 'flow' | 'page'> {
  fromPage: string;
  customData?: any;
}

export const PushUtils = {
  async push(page: MbComponent, node: PushConfig, extra: PushExtra = {}) {
    const control: MbPushData | undefined = node.id ? membersOf(page)[node.id] : undefined;
    control?.beforePush(extra);
    if (control?.cancel) return;
    // The node's declaration stays as written: a second push never meets the values of the first.
    const push = { ...node, queryCdions: node.queryCdions?.map((condition) => ({ ...condition })) };
    if (push.flow) await resolveFlow(page, push, extra);
    else if (push.func) await resolveFunc(page, push, extra);
    else {
      whenReady(() => checkTarget(page, push));
      await prepare(page, push, extra);
    }
  },

  /** The receiving side: adds pushed records, and answers the pushed conditions by data set. */
  parsePush(page: MbComponent, descriptor?: PushDescriptor): Record<string, Params> {
    const key = descriptor?.targetDataSource;
    if (!descriptor || !key) return {};
    const receiver = getCollection(page, key);
    if (descriptor.type !== 'pushview') {
      addPushed(receiver, descriptor.data);
      return {};
    }
    const param = PushUtils.paramForQueryCdions(descriptor.queryCdions);
    if (!param) return {};
    return receiver && receiver.id !== key ? { [key]: param, [receiver.id]: param } : { [key]: param };
  },

  /** Hands an answer to the node that opened the answering page. */
  pushCallback(descriptor: PushDescriptor | undefined, data?: any) {
    const opener = descriptor && cm.getPageRef(descriptor.fromPage);
    opener?.[descriptor!.id!]?.callback?.(data);
  },

  /** Fills the empty fields of the rows from the first record that was pushed. */
  mergePushData(page: MbComponent, rows: Row[]) {
    const { targetDataSource, type, data } = page.getPush() ?? {};
    if (!targetDataSource || type !== 'customData' || !data?.[0]) return;
    for (const row of rows) {
      for (const [field, value] of Object.entries(data[0])) row[field] ??= value;
    }
  },

  handleQueryCdions(page: MbComponent, node: PushConfig, extra: PushExtra = {}) {
    if (!node.queryCdions) return;
    const record = getOriginCurData(page, node, extra);
    for (const condition of node.queryCdions) {
      condition.value = condition.expr ? condition.expr.call(page) : record[condition.source!];
      // A condition without a value falls away, and the target would show some other row.
      if (condition.value === undefined) misnamed(page.name, `no value for ${condition.target}, in ${node.id}`);
    }
  },

  paramForQueryCdions(conditions?: QueryCondition[], { isSource = false, zcQuery = false } = {}): Params | undefined {
    if (!conditions?.length) return undefined;
    const where = new Where({ join: 'and' }) as any;
    for (const { source, target, sign, dataType = 'string', value } of conditions) {
      const operation = !sign || sign === '=' ? 'eq' : sign;
      if (value !== undefined && addsCondition(operation)) where[operation]?.(isSource ? source : target, value, dataType);
    }
    const param = new Params();
    param.setWhere(where);
    if (zcQuery) param.zcQuery = true;
    return param;
  },
};

/** The server may name a page that the app does not have. One that the node itself names has to be there. */
function checkTarget(page: MbComponent, { id, page: target }: PushConfig) {
  if (!config.isPageInRoute(page.toRouteName(target!))) misnamed(page.name, `no page ${target}, or more than one, for ${id}`);
}

async function resolveFlow(page: MbComponent, node: PushConfig, extra: PushExtra) {
  const isStillHere = watch(page);
  const finish = page.holdHUD();
  const dataSet = membersOf(page)[node.dataSource!];
  const numberField = dataSet?.getNumberField?.()?.name;
  const fordernumber = numberField && getOriginCurData(page, node, extra)[numberField];
  const answer = await openFlow({ funcPath: node.flow!, fordernumber });
  finish();
  if (!isStillHere()) return;
  if (answer.success) await prepare(page, { ...node, page: answer.page }, { ...extra, flow: answer.flow });
  else if (answer.error) alert(t('common_hint'), answer.error);
}

/** Whether the member is still where he was when he asked: nothing opens by itself on another page. */
function watch(page: MbComponent) {
  const top = page.getTopPage();
  const { isFocused } = top;
  return () => !page.isRemoved && top.isFocused === isFocused;
}

async function resolveFunc(page: MbComponent, node: PushConfig, extra: PushExtra) {
  const isStillHere = watch(page);
  const finish = page.holdHUD();
  // A failed request has been reported; a unit without a page opens nothing.
  const target = await pageOfFuncUnit(node.func!, node.__viewItemId || node.viewItemId).catch(() => undefined);
  finish();
  if (target && isStillHere()) await prepare(page, { ...node, page: target }, extra);
}

async function prepare(page: MbComponent, node: PushConfig, extra: PushExtra) {
  if (node.type === 'condadd') return queryAndAdd(page, node, extra);
  if (node.type === 'customData') return addCustomData(page, node, extra);
  if (node.type === 'pushview') PushUtils.handleQueryCdions(page, node, extra);
  go(page, node, extra);
}

async function queryAndAdd(page: MbComponent, node: PushConfig, extra: PushExtra) {
  PushUtils.handleQueryCdions(page, node, extra);
  const source = page.datasetConfig[node.dataSource!];
  if (!source) return;
  const param = PushUtils.paramForQueryCdions(node.queryCdions, { isSource: true, zcQuery: !!node.returnMoreFields });
  const isStillHere = watch(page);
  const cancel = new AbortController();
  page.cancelRequest = () => cancel.abort();
  let rows: Row[];
  try {
    const reply = await queryHelper.query(param, source.modelFile, page.funcPath, {
      request,
      url: uriconfig.queryUrl,
      method: 'POST',
      signal: cancel.signal,
    });
    rows = reply.dataPack?.rows ?? [];
  } catch (error) {
    if (!page.isRemoved) alertFailure(error);
    return;
  }
  if (!isStillHere()) return;
  if (!rows.length) return alert(t('Push_noPushData'), t('Push_hintCheckConfig'));
  const { returnField = {} } = node;
  const mapping = node.customAddDatas ?? Object.entries(returnField).map(([source, target]) => ({ source, target }));
  go(page, { ...node, data: rows.map((row) => pushedRecord(page, node, mapping, row)) }, extra);
}

function addCustomData(page: MbComponent, node: PushConfig, extra: PushExtra) {
  if (!node.queryCdions?.length) return alert(t('Push_insertDateNull'), t('Push_hintCheckConfig'));
  const rows = extra.data ? [extra.data].flat() : (membersOf(page)[node.dataSource!]?.data ?? []);
  if (!rows.length) return alert(t('Push_dateNull'), t('Push_hintCheckConfig'));
  go(page, { ...node, data: rows.map((row: Row) => pushedRecord(page, node, node.queryCdions!, row)) }, extra);
}

function pushedRecord(page: MbComponent, node: PushConfig, mapping: QueryCondition[], row: Row): Row {
  const record: Row = {};
  for (const { source, target, expr } of mapping) record[target!] = expr ? expr.call(page) : row[source!];
  for (const { targetId, sourcId, targetFields, sourceFields } of node.returnMoreFields ?? []) {
    record[targetId] = (row[sourcId] ?? []).map((child: Row) =>
      Object.fromEntries(targetFields.map((field, index) => [field, child[sourceFields[index]]])),
    );
  }
  return record;
}

function go(page: MbComponent, node: PushConfig, extra: PushExtra) {
  const { func, flow, page: target, navigationType, __viewItemId, viewItemId, ...rest } = node;
  const shown = present({
    ...rest,
    fromPage: page.getRouteName() || page.bizPath,
    queryCdions: node.type === 'pushview' ? node.queryCdions : undefined,
    customData: extra.data,
    wakeupTempData: node.wakeupTempData ?? uriconfig.defaultCmp?.MbPushData?.wakeupTempData,
    returnField: node.customAddDatas ? undefined : node.returnField,
  });
  const descriptor = { type: '', ...shown } as PushDescriptor;
  const how = extra.navigationType ?? navigationType;
  const routeName = page.toRouteName(target!);

  // A page that pushes to itself shows other rows.
  if (routeName === page.routeName && how !== 'push') return page.parsePush(descriptor);

  const unit = __viewItemId || viewItemId;
  const params = present({
    push: descriptor,
    funcPath: func,
    func: func && present({ path: func, viewItemId: unit }),
    flow: func ? undefined : extra.flow,
    presentation: how === 'transparentModal' ? how : undefined,
  });
  if (how === 'replace') page.replacePage(routeName, params);
  else if (how === 'conclude') page.concludeWith(routeName, params);
  else if (how === 'relaunch') page.resetNavigationRoute(routeName, params);
  else page.navigate(routeName, params, how);
}

const present = (record: Row) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined && value !== ''));

function getOriginCurData(page: MbComponent, node: PushConfig, extra: PushExtra): Row {
  const dataSet = node.dataSource ? membersOf(page)[node.dataSource] : undefined;
  return { ...(dataSet?.data.length ? dataSet.curRecord : {}), ...extra.data };
}

/** Finds the receiving data set by its id, its entity id, or an id whose first eight characters are one. */
function getCollection(page: MbComponent, key: string) {
  const { dsContainer } = page;
  return dsContainer.getDataSet(key) ?? (key.length > 8 ? dsContainer.getDataSet(key.slice(0, 8)) : undefined);
}

/** A data set takes pushed records once in its life. */
function addPushed(dataSet: any, rows?: Row[]) {
  if (!dataSet || !rows || dataSet.isReadonly() || dataSet.isAddPushData) return;
  dataSet.add(rows);
  dataSet.isAddPushData = true;
}
