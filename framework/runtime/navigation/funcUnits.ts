import { uriconfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { funcHelper } from '#/framework/data/funcHelper';

/** Where the server tells what a func unit opens. */
export function funcAddress(path: string, viewItemId?: string) {
  const unit = viewItemId ? `&viewItemId=${viewItemId}` : '';
  return `${uriconfig.serverUrl}/${path.replace(/^\/+/, '')}?clientType=mb&skip=false${unit}`;
}

/** Answers of the server by address: which page a unit opens does not change while the app runs. */
const opened = new Map<string, string>();

/**
 * The route name of the page that the server opens for a func unit. Fails with the server's answer when it names none.
 */
export async function pageOfFuncUnit(path: string, viewItemId?: string, showError = true) {
  const url = funcAddress(path, viewItemId);
  if (!opened.has(url)) {
    const reply = await funcHelper.getFuncInfo({ request, url, showError });
    const page = reply.dataPack?.path;
    if (!page || typeof page !== 'string') throw reply;
    opened.set(url, PublicUtils.parsePagePath(page));
  }
  return opened.get(url)!;
}
