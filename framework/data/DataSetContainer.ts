import { DaRez } from '#/framework/core/values/DaRez';
import { ChildCollection } from './ChildCollection';
import { Collection } from './Collection';
import type { TemporaryStore } from './collection/TemporarySaves';
import { withModel, type DataSetConfig } from './DataSetConfig';
import { DynamicCollection } from './DynamicCollection';
import type { Row } from './entity';
import type { FieldDeclaration, FieldDeclarations } from './fields';
import type { Request } from './request';
import { ArraySubset, JsonSubset } from './structures';

/** The server's addresses, and what else every data set of a page shares. */
export interface ContainerOptions {
  request: Request;
  queryUrl?: string;
  saveUrl?: string;
  /** "{id}" becomes the number of the save. */
  saveWsUrl?: string;
  exportPathUrl?: string;
  exportUrl?: string;
  policyUrl?: string;
  /** Answers with the configuration for a model file. */
  datasetUrl?: string;
  temporary?: TemporaryStore;
  pageSize?: number;
  /** The prefix of the ids under which data sets are kept. */
  cacheKeyPrefix?: () => string | undefined;
}

/** What the server lets the member do with an entity and its fields. */
interface DataSetPolicy {
  modelFile: string;
  operation?: string[];
  fields?: Record<string, FieldDeclaration>;
}

type AnyDataSet = Collection | ChildCollection;

/** Creates the data sets of a page and finds them again. */
export class DataSetContainer {
  readonly _collectionMap = new Map<string, AnyDataSet>();
  /** For each model file, the model files of the data sets below it. */
  private readonly childModels = new Map<string, string[]>();
  private readonly knownConfigs = new Map<string, DataSetConfig>();

  constructor(
    readonly options = {} as ContainerOptions,
    configs: DataSetConfig | DataSetConfig[] = [],
  ) {
    for (const config of [configs].flat()) this.createDataSet(config);
  }

  /** With a parent, the data set holds the child rows of the parent's current record. */
  createDataSet(config: DataSetConfig, parent?: AnyDataSet): AnyDataSet {
    const full = withModel(config);
    full.pageSize ??= this.options.pageSize;
    full.entityid ??= full.id;
    if (parent && full.modelFile) {
      this.childModels.set(parent.modelFile, [...this.childrenOf(parent.modelFile), full.modelFile]);
    }
    const dataSet = parent ? new ChildCollection(full, parent, this) : this.create(full);
    const key = this.keyOf(dataSet.id);
    if (this._collectionMap.has(key)) console.info(`${key}数据集发生复盖`);
    this._collectionMap.set(key, dataSet);
    return dataSet;
  }

  private create(config: DataSetConfig) {
    if (config.collectionType === 'jsonSubset') return new JsonSubset(config, this.options, this);
    if (config.collectionType === 'arraySubset') return new ArraySubset(config, this.options, this);
    if (config.dynamic) return new DynamicCollection(config, this.options, this);
    return new Collection(config, this.options, this);
  }

  /** Creates parents before their children, whatever the order of the list. */
  createDataSets(configs: DataSetConfig[]): Record<string, AnyDataSet> {
    return named(inOrder(configs).map((config) => [config, this.createDataSet(config, this.parentOf(config))]));
  }

  async asyncCreateDataSets(configs: DataSetConfig[]) {
    const created: Created[] = [];
    for (const config of inOrder(configs)) {
      const complete = await this.withDynamicData(config);
      created.push([config, this.createDataSet(complete, this.parentOf(config))]);
    }
    return named(created);
  }

  /** Asks the server what the page may do with its entities, then creates the data sets accordingly. */
  async remoteCreatePolicyDataSet(body: Row, configs: DataSetConfig[]) {
    const ordered = inOrder(configs);
    const policies = await this.getPolicy(body, ordered);
    const created: Created[] = [];
    for (const config of ordered) {
      const complete = await this.withDynamicData({ ...config, funcPath: config.funcPath ?? body.modelPath });
      created.push([config, this.createPolicyDataSet(complete, policies)]);
    }
    return named(created);
  }

  async getPolicy(body: Row, configs: DataSetConfig[]): Promise<DataSetPolicy[]> {
    const files = configs.map(withModel).flatMap(({ modelFile, fields = {} }) => {
      const structures = Object.values(fields as Record<string, FieldDeclaration>).map((field) => field.config);
      return [modelFile, ...structures.map((structure) => structure?.modelFile)].filter(Boolean);
    });
    body.modelFilePaths = JSON.stringify(files);
    const { request, policyUrl } = this.options;
    if (!policyUrl) throw new Error('没有定义policyUrl');
    const reply = await request({ url: policyUrl, method: 'post', data: body });
    return reply.dataPack ?? [];
  }

  createPolicyDataSets(configs: DataSetConfig[], policies: DataSetPolicy[]) {
    return named(inOrder(configs).map((config) => [config, this.createPolicyDataSet(config, policies)]));
  }

  createPolicyDataSet(
    config: DataSetConfig,
    policies: DataSetPolicy | DataSetPolicy[],
    parent = this.parentOf(config),
  ): AnyDataSet {
    const full = withModel(config);
    if (!full.modelFile) return this.createDataSet(full, parent);
    const policy = Array.isArray(policies) ? policies.find(({ modelFile }) => modelFile === full.modelFile) : policies;
    if (!policy) {
      DaRez.warn(`没有加载到${full.modelFile}对应的策略`);
      return this.createDataSet(full, parent);
    }
    const fields = withPolicy(full.fields as FieldDeclarations, policy, [policies].flat());
    return this.createDataSet({ ...full, operation: policy.operation ?? full.operation, fields }, parent);
  }

  async createDataSetByModelUrl(modelFile: string) {
    if (!this.knownConfigs.has(modelFile)) {
      const { request, datasetUrl = '' } = this.options;
      const reply = await request({ url: datasetUrl, method: 'post', data: { modelFile } });
      if (!reply.dataPack) throw new Error(reply.msg || reply.message || `没有${modelFile}的数据集配置`);
      this.knownConfigs.set(modelFile, reply.dataPack);
    }
    return this.createDataSet(this.knownConfigs.get(modelFile)!);
  }

  /** The data set with that id, else the first with that entity id. */
  getDataSet(id = ''): AnyDataSet | undefined {
    return this._collectionMap.get(this.keyOf(id)) ?? this.getDataSetByEntityID(id);
  }

  getDataSetByEntityID(entityid: string) {
    for (const dataSet of this._collectionMap.values()) if (dataSet.entityid === entityid) return dataSet;
    console.info(`没有找到数据集实例${entityid}`);
    return undefined;
  }

  removeDataSet(id = '') {
    this._collectionMap.delete(this.keyOf(id));
  }

  /** The model files of all data sets below those of this one. */
  descendants(modelFile: string): string[] {
    return this.childrenOf(modelFile).flatMap((child) => [child, ...this.descendants(child)]);
  }

  private childrenOf(modelFile: string) {
    return this.childModels.get(modelFile) ?? [];
  }

  private keyOf(id: string) {
    return (this.options.cacheKeyPrefix?.() ?? '') + id;
  }

  private parentOf(config: DataSetConfig) {
    const parentId = withModel(config).relation?.parentId;
    return parentId ? this.getDataSet(parentId) : undefined;
  }

  /** The fields of a dynamic data set are described by rows of another entity. */
  private async withDynamicData(config: DataSetConfig) {
    const { dynamic, funcPath } = config;
    if (!dynamic) return config;
    const reply = await DynamicCollection.getDynamicData(dynamic.param, dynamic.modelFile, funcPath, this.options);
    return { ...config, dynamic: { ...dynamic, data: reply.dataPack?.rows } };
  }
}

type Created = [DataSetConfig, AnyDataSet];

const named = (created: Created[]) =>
  Object.fromEntries(created.map(([config, dataSet]) => [config.aliasName ?? dataSet.id, dataSet]));

/** Each parent before its children; otherwise as given. */
function inOrder(configs: DataSetConfig[]) {
  const ordered = new Set<DataSetConfig>();
  const visit = (config: DataSetConfig) => {
    const parentId = withModel(config).relation?.parentId;
    if (parentId) configs.filter((other) => isNamed(withModel(other), parentId)).forEach(visit);
    ordered.add(config);
  };
  configs.forEach(visit);
  return [...ordered];
}

const isNamed = ({ id, entityid }: DataSetConfig, name: string) => id === name || entityid === name;

/** A configuration with the server's word on each field. The model's own definition is shared, and stays as it is. */
function withPolicy(
  fields: FieldDeclarations = {},
  policy: DataSetPolicy | undefined,
  policies: DataSetPolicy[],
): FieldDeclarations {
  const entries = Object.entries(fields).map(([name, field]) => {
    if (typeof field === 'string') return [name, { name: field, ...policy?.fields?.[name] }];
    const merged = { ...field, ...policy?.fields?.[name] };
    if (merged.config?.fields) {
      const own = policies.find(({ modelFile }) => modelFile === merged.config.modelFile);
      merged.config = { ...merged.config, fields: withPolicy(merged.config.fields, own, policies) };
    }
    return [name, merged];
  });
  return Object.fromEntries(entries);
}
