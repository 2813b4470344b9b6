import type { PushConfig } from '#/framework/runtime/navigation/PushUtils';
import { open } from '#/pages/shared/server/open';

/** Where articles lead from the pages that show them. */
export const articleWays: Record<string, PushConfig> = {
  MbPushData_article: open('TouTiao_WenZhangXiangQing'),
  MbPushData_mDZoWtJc: open('JianKangZiXun_PingLun'),
  MbPushData_bQw7jcAt: { page: 'WenZhangFenXiangZuJian', navigationType: 'transparentModal' },
};
