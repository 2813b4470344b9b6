import type { PushConfig } from '#/framework/runtime/navigation/PushUtils';
import { open } from '#/pages/shared/server/open';

/** The push nodes of the pages that show articles. */
export const articleWays: Record<string, PushConfig> = {
  MbPushData_article: open('TouTiao_WenZhangXiangQing'),
  MbPushData_mDZoWtJc: open('JianKangZiXun_PingLun'),
  MbPushData_bQw7jcAt: { page: 'WenZhangFenXiangZuJian', navigationType: 'transparentModal' },
};
