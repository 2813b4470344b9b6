import { uriconfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';
import { withModel, type DataSetConfig } from '#/framework/data/DataSetConfig';
import { DataSetContainer } from '#/framework/data/DataSetContainer';
import type { PageDeclaration } from '#/framework/runtime/page/MbComponent';

interface Prepared {
  container: DataSetContainer;
  dataSets: Record<string, any>;
}

const prepared = new Map<PageDeclaration<any>, Prepared>();

/** The whole configuration of a page's data set: its model, the project's defaults, and what the page says. */
export const configured = (aliasName: string, usage: DataSetConfig) => ({
  ...uriconfig.defaultCmp?.MbDataSet,
  ...withModel({ aliasName, ...usage }),
});

/**
 * Loads the first rows of a read-only page before it opens; the page then takes the data sets over. Settles when the rows of
 * the named data set have come or failed.
 */
export async function prepare(declaration: PageDeclaration<any>, alias: string) {
  const { queryUrl } = uriconfig;
  const container = new DataSetContainer({ request, queryUrl });
  const configurations = Object.entries(declaration.datasets ?? {}).map(([name, usage]) => configured(name, usage));
  const dataSets: Record<string, any> = container.createDataSets(configurations);
  prepared.set(declaration, { container, dataSets });
  await new Promise((resolve) => ['afterload', 'loaderror'].forEach((event) => dataSets[alias].on(event, resolve)));
}

export function takePrepared(declaration: PageDeclaration<any>) {
  const found = prepared.get(declaration);
  prepared.delete(declaration);
  return found;
}
