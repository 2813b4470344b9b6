/*
 * Lists the member's fans, each with a button to follow back or to stop following. The dataset
 * supplies the rows, Fan draws one of them, and a press on the button goes through changeMark.
 */
import { MbListView, MbNavigationBar } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { changeMark } from '#/pages/shared/marks/changeMark';
import { FollowButton } from '#/pages/shared/marks/FollowButton';
import { Person } from '#/pages/shared/member/Person';
import { Fans } from '../dataset/WoDeFenSi';

/** 我的粉丝: who follows the member, and whom of them he follows, too. */
export default page({
  datasets: { MbDataSet_WNkj4Dw8: { model: Fans, action: 'autoAction', follows: 'marks' } },

  render: () => (
    <>
      <MbNavigationBar title="我的粉丝" />
      <MbListView
        dataset="MbDataSet_WNkj4Dw8"
        refreshable
        pagination
        item={Fan}
        renderEmptyView={() => <Nothing>还没有粉丝</Nothing>}
      />
    </>
  ),
});

/**
 * The two ids are renamed to lower case because the shorthand object passes them to changeMark
 * under exactly those names. A fan already follows the member, so following back makes it mutual,
 * and the button then says 互相关注.
 */
const Fan = ({ Fauthor: fauthor, SYS_FOPERATOR: foperator, sql_Fb1, fusername_5J, fuserphoto_5J }: RowOf<typeof Fans>) => (
  <Card listed>
    <Person name={fusername_5J} face={fuserphoto_5J}>
      <FollowButton
        who={foperator}
        isFollowed={!!sql_Fb1}
        followedTitle="互相关注"
        change={(isFollowed) => changeMark('GeRenZhongXin/GeRenZhongXin/WoDeFenSi', 1, { fauthor, foperator }, isFollowed)}
      />
    </Person>
  </Card>
);
