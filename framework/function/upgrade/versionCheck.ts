import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { http, jsonHeaders } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import { queryHelper } from '#/framework/data/queryHelper';
import { codePushSync } from '#/framework/function/upgrade/CodePushManager';
import { publicAddress } from '#/framework/function/files/FileRequestManager';
import { UpdateModel } from '#/framework/function/upgrade/UpdateModel';
import type { UpgradeInfo } from '#/framework/function/upgrade/upgradePackage';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { device } from '#/platform/device';

/** Called when there is nothing to offer: with the server's reply or the failure. */
export type CheckCallback = (answer: { success: boolean; data?: any }) => void;

interface Finding {
  upgrade?: UpgradeInfo;
  /** What the callback hears when there is no upgrade. */
  success: boolean;
  reply: any;
}

/** Calls that come while the question is out share its answer. */
function shared<Answer>(ask: () => Promise<Answer>) {
  let running: Promise<Answer> | undefined;
  return () => (running ??= ask().finally(() => (running = undefined)));
}

/** Compares the numbers between the dots; a missing one counts as 0. */
export function isNewer(version: string, than: string) {
  const [first, second] = [version, than].map((text) => text.split('.').map((part) => parseInt(part, 10)));
  for (let place = 0; place < Math.max(first.length, second.length); place += 1) {
    const difference = (first[place] ?? 0) - (second[place] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
}

const askUpdateAddress = shared(async (): Promise<Finding> => {
  const code = device.version.replaceAll('.', '');
  const { data: reply } = await http({ url: `${uriconfig.updateUrl}?vcode=${code}`, headers: jsonHeaders });
  const newest = reply.msg === 'success' ? reply.data?.[0] : undefined;
  return {
    upgrade: newest?.new_version_code > Number(code) ? newest : undefined,
    success: reply.msg === 'success',
    reply,
  };
});

const askVersionTable = shared(async (): Promise<Finding> => {
  const where = new queryHelper.Where();
  where.eq('FTYPE', device.OS === 'android' ? 'Android' : 'iOS');
  where.eq('FC1', device.bundleId);
  const model = '/platf/appversion/entity/SysAppversionLastBizEntity.xml';
  const reply = await queryHelper.query(where, model, '/platf/appversion/func/appUpgrade.func', {
    request,
    url: uriconfig.queryUrl,
  });
  const row = reply.status === 200 ? reply.dataPack?.rows?.[0] : undefined;
  const path = row?.FDOWNLOADURL?.split(';')[2];
  if (!path || !isNewer(row.FVERSION, device.version)) return { success: false, reply };
  const address = `${publicAddress(uriconfig.download)}?path=${path}&pn=${uriconfig.projectName}`;
  const upgrade = { update_must: row.FUPFORCE ? 1 : 0, update_log: row.FNOTE, new_download_link: address };
  return { upgrade, success: false, reply };
});

/** Some projects keep their packages under an address that compares the versions itself. */
const comparing = 'upgrade/check';

const askComparing = shared(async (): Promise<Finding> => {
  const [fprojectname, faccount = ''] = uriconfig.projectName.split('/');
  const question = new URLSearchParams({ fpackagetype: 'android', fversion: device.version, fprojectname, faccount });
  const reply = await request({ url: `${uriconfig.updateUrl}?${question}`, headers: jsonHeaders });
  const newest = reply.dataPack;
  const upgrade = newest?.fversion && {
    update_must: newest.forceupdate ? 1 : 0,
    update_log: newest.fnote,
    new_download_link: newest.downloadUrl,
  };
  return { upgrade: upgrade || undefined, success: true, reply };
});

/** Offers an upgrade if there is one. Answers whether the server knows of nothing newer. */
async function offer(ask: () => Promise<Finding>, callback?: CheckCallback) {
  let finding: Finding;
  try {
    finding = await ask();
  } catch (error) {
    if (callback) callback({ success: false, data: error });
    else alert(t('common_hint'), `${t('Upgrade_updateCheckError')}\n${failureText(error) ?? ''}`);
    return false;
  }
  const { upgrade, success, reply } = finding;
  if (upgrade) UpdateModel.show(upgrade);
  else callback?.({ success, data: reply });
  return !upgrade;
}

/** Offers a newer version of the app when there is one. */
export async function updateApp(callback?: CheckCallback) {
  if (!uriconfig.projectName) return;
  if (uriconfig.updateUrl.endsWith(comparing)) {
    if (await offer(askComparing, callback)) codePushSync();
  } else if (uriconfig.updateUrl) await offer(askUpdateAddress, callback);
  else await updateApp5(callback);
}

/** The same, from the project's table of versions. Without a new version a hot update may be waiting. */
export async function updateApp5(callback?: CheckCallback) {
  if (uriconfig.projectName && (await offer(askVersionTable, callback))) codePushSync();
}

/** Looks for a new version after a sign-in on a form that takes codes. If there is none, a hot update may be waiting. */
export async function updateAfterSignIn() {
  const { projectName, updateUrl } = uriconfig;
  if (!projectName || !updateUrl || updateUrl.endsWith(comparing)) return updateApp();
  const report: CheckCallback = ({ success }) => {
    if (!success) alert(t('common_hint'), t('Upgrade_updateCheckError'));
  };
  if (await offer(askUpdateAddress, report)) codePushSync();
}
