/*
 * Shows who invited the member above a paged list of the friends he has invited himself. The
 * inviter and the friends come from separate datasets that both follow 'member'. The inviter
 * stands in the list's header and the friends are drawn by InvitedFriend, while an empty list
 * offers a button that navigates to the invitation page.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { MbListView, MbNavigationBar, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { routeNameOf } from '#/framework/runtime/navigation/cm';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Entry } from '#/pages/shared/layout/Entry';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { Person } from '#/pages/shared/member/Person';
import { InvitedFriends, MyInviter } from '../dataset/YaoQingHaoYouJiLu';

/** 邀请好友记录: who has invited the member, and whom he has. */
export default page({
  datasets: {
    MbDataSet_jyDQLPh8: { model: MyInviter, action: 'autoAction', follows: 'member' },
    MbDataSet_cKwMy5iR: { model: InvitedFriends, action: 'autoAction', pageSize: 10, follows: 'member' },
  },

  // Only the first row of the inviter dataset is read. Until it has loaded, or where nobody
  // invited the member, the label stands there without a name.
  render() {
    return (
      <>
        <MbNavigationBar title="邀请好友记录" />
        <MbListView
          dataset="MbDataSet_cKwMy5iR"
          refreshable
          pagination
          header={
            <>
              <Card dense listed>
                <Entry label="我的上级">
                  <Words>{this.MbDataSet_jyDQLPh8.data[0]?.fusername}</Words>
                </Entry>
              </Card>
              <Words size="medium" strong style={styles.heading}>
                邀请记录
              </Words>
            </>
          }
          item={InvitedFriend}
          renderEmptyView={() => <Nothing button={{ title: '去邀请', onPress: invite }}>还没有邀请好友</Nothing>}
        />
      </>
    );
  },
});

/** Leads back to 邀请好友, or opens it if a link has led straight to this page. */
const invite = () => navigate(routeNameOf('pelv/APP/GeRenZhongXin/GeRenZhongXin/view/YaoQingHaoYou'));

/**
 * Without Fimg1_UD no badge picture is built, and without sql_time the label for the time stays
 * with nothing after it.
 */
const InvitedFriend = (friend: RowOf<typeof InvitedFriends>) => {
  const { Flevel_ML, sql_periods, sql_time, Fimg1_UD } = friend;
  // Both conditions must hold: level 1 with 5 periods counts as paid out, level 1 with 4 does not.
  // Number turns null into 0 and undefined into NaN, and both fail the comparison, so missing
  // values read 未发放.
  const hasEarned = Number(Flevel_ML) > 0 && Number(sql_periods) > 4;
  return (
    <Card listed>
      <Person
        name={friend.fusername_65}
        face={friend.fuserphoto_65}
        badge={
          Fimg1_UD && (
            <View style={styles.badge}>
              <Picture source={pictureUrl(Fimg1_UD)} resizeMode="contain" ground="transparent" />
            </View>
          )
        }
        notes={[`邀请时间：${sql_time ?? ''}`]}
      >
        <Words size="small" color={hasEarned ? accentColor : quietColor}>
          {hasEarned ? '已发放' : '未发放'}
        </Words>
      </Person>
    </Card>
  );
};

/**
 * The badge box has a fixed size, and the picture is fitted into it with contain, so marks of
 * other proportions are not cropped.
 */
const styles = StyleSheet.create({
  heading: { marginTop: 16, marginHorizontal: 16 },
  badge: { width: 56, height: 16 },
});
