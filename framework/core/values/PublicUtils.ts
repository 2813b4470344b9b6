import { http, jsonHeaders } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { DateFunc, type Time } from '#/framework/core/values/DateFunc';
import { guid } from '#/framework/core/values/guid';
import { md5 } from '#/framework/core/values/md5';
import { alert } from '#/platform/alert';
import { clipboard } from '#/platform/clipboard';
import { device } from '#/platform/device';
import { files } from '#/platform/files';
import { standIn } from '#/platform/standIns';

interface FunctionEntry {
  /** The func path with a leading "/". */
  resKey: string;
  [field: string]: any;
}

export const PublicUtils = {
  isAndroid: device.OS === 'android',
  isIos: device.OS === 'ios',
  isChildModule: false,
  show_debug_line: false,

  /** The functions that the member may run. Without a list every function is allowed. */
  AllFunctions: undefined as FunctionEntry[] | undefined,
  allFunctionInfo: undefined as Record<string, FunctionEntry> | undefined,
  isRegisterIosBaiduMap: false,

  getGUID: guid,

  /** A time as lists show it: today's without the date, this year's without the year. */
  formatDateStr(time: Time) {
    const day = DateFunc.dateOf(time);
    const today = DateFunc.dateOf(DateFunc.now());
    if (day === today) return DateFunc.format(time, 'HH:mm');
    const isThisYear = day.slice(0, 4) === today.slice(0, 4);
    return DateFunc.format(time, t(isThisYear ? 'common_dateFormat_MDHM' : 'common_dateFormat_YMDHM'));
  },

  formatDuration(seconds: number) {
    if (!Number.isFinite(seconds)) return '';
    return `${Math.floor(seconds / 60)}${t('common_minute')}${seconds % 60}${t('common_second')}`;
  },

  getRootPath: () => files.downloadPath,

  /** Makes a folder unless it is there, and tells whether it is there now. */
  createPathDir(path: string, callback?: (exists: boolean) => void) {
    const explain = (error: unknown) => {
      console.warn(error);
      callback?.(false);
    };
    files.makeDirectory(path).then(() => callback?.(true), explain);
  },

  /** The last digits of a number, with zeros in front where it has too few. */
  prefixInteger: (value: number | string, width: number) =>
    `${'0'.repeat(Math.max(0, width - 1))}${value}`.slice(-width),

  copyToClipboard: (text: string) => clipboard.set(text),
  getUniqueId: () => device.uniqueId,

  /** The route name of a page: its own name and the mark of its place in the project. Suffixes do not matter. */
  parsePagePath(path: string) {
    const names = path.split('/').map((segment) => segment.split('.')[0]);
    return `${names.at(-1)}_${md5(names.join('/').replace(/^\/+/, ''))}`;
  },

  /** Starts the map service, once. */
  registerIosBaiduMap(key?: string) {
    if (PublicUtils.isRegisterIosBaiduMap) return;
    PublicUtils.isRegisterIosBaiduMap = true;
    if (key) void standIn('map.start', [key], () => {});
  },

  alert: (message: string) => alert(t('common_hint'), message, [{ text: t('common_confirm') }]),

  identifyDebugDevelopmentEnvironment: () => typeof __DEV__ === 'boolean' && __DEV__,

  /** Asks the server which page a func unit opens. Fails with { status: -1, err }. */
  async getIndependentFunc(funcPath: string, projectUrl: string) {
    const fail = (err: unknown) => Promise.reject({ status: -1, err });
    const url = projectUrl + funcPath;
    const reply = await http({ url, method: 'POST', headers: jsonHeaders, responseType: 'text' }).catch(fail);
    if (!reply.data) return fail('请求返回结果为空！');
    try {
      const { mform, params } = JSON.parse(reply.data);
      if (!mform) return fail('mform is empty!');
      const { __PROCESSNAME: processName, funcName, funcUrl } = params;
      return { page: mform.split('.')[0], func: { processName, funcName, funcUrl }, status: 1 };
    } catch {
      return fail(reply.data);
    }
  },

  getAllFunctionInfo() {
    const entries = PublicUtils.AllFunctions?.map((entry) => [entry.resKey, entry] as const);
    if (entries) PublicUtils.allFunctionInfo ??= Object.fromEntries(entries);
    return PublicUtils.allFunctionInfo;
  },

  hasFunctionPermission(path = '') {
    const known = PublicUtils.getAllFunctionInfo();
    return !known || !/.\.(func|flow)$/.test(path) || `/${path}` in known;
  },
};
