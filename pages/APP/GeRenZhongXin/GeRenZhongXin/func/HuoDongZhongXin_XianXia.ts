import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { OfflineActivities } from '../dataset/HuoDongZhongXin';
import type { Told } from './HuoDongZhongXin_XianXiaXiangQing';

export type Activity = RowOf<typeof OfflineActivities, 'FNUMBER'>;

export default handlers({
  onPress_q5rObr65({ data: { FNUMBER } }: MbListViewItem<Activity>) {
    return this.MbPushData_WZa1WgvI.push<Told>({ FNUMBER });
  },
});

/** How the member stands to an activity: he can sign up, he has done so, or the sign-up is over. */
export function signUpOf({ sql_over, FNUMBER_YM }: Activity) {
  if (String(sql_over) !== '0') return '已结束';
  return (FNUMBER_YM ?? null) === null ? '去报名' : '已报名';
}
