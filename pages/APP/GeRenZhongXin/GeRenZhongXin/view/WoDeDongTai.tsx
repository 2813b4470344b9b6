/*
 * Lists the member's own articles below a profile that scrolls away with them. Two datasets feed
 * the page: one holds the articles, the other the member's overview, of which the first row is
 * used. The profile is passed as the list's header, so it also stands above an empty list. When
 * there are no articles, the list offers a button that opens the page for writing one.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor, textColor } from '#/app/colors';
import { Icon5, MbAvatar, MbListView, Words } from '#/framework/components';
import { pictureUrl } from '#/framework/core/files/attachment';
import { UsUtils } from '#/framework/core/session';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { ArticlePictures } from '#/pages/shared/articles/ArticlePictures';
import { Card } from '#/pages/shared/layout/Card';
import { Figure, FigureRow } from '#/pages/shared/layout/Figure';
import { HeadBar } from '#/pages/shared/layout/HeadBar';
import { HeadGround } from '#/pages/shared/layout/HeadGround';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { open } from '#/pages/shared/server/open';
import { MyArticles } from '../dataset/WoDeDongTai';
import { MemberOverview } from '../dataset/WoDeXinXi';
import { Count } from './me/Figures';

/**
 * Partial, because the profile may be drawn from the session's user or from an empty object before
 * a row is there. Whoever reads a field has to allow for its absence.
 */
type Member = Partial<RowOf<typeof MemberOverview>>;

/** 我的动态: how others see the member, and what he has written. */
export default page({
  look: { statusBarStyle: 'light-content' },
  datasets: {
    MbDataSet_k9dSIY0w: { model: MyArticles, action: 'autoAction', follows: ['articles', 'marks'] },
    MbDataSet_TBJ98OiT: { model: MemberOverview, action: 'autoAction', pageSize: 10, follows: ['member', 'marks'] },
  },
  pushes: { MbPushData_write: open('TouTiao_FaBuWenZhang') },

  // The member is looked up in three steps: the first row of the dataset, then the user kept in
  // the session, then an empty object. The last step matters because Profile destructures its
  // member and would throw on undefined.
  render() {
    return (
      <>
        <HeadBar title="我的动态" />
        <MbListView
          dataset="MbDataSet_k9dSIY0w"
          refreshable
          pagination
          hiddenFootText
          header={
            <>
              <HeadGround scrolls />
              <Profile member={this.MbDataSet_TBJ98OiT.data[0] ?? UsUtils.userInfo ?? {}} />
              <Words size="medium" strong style={styles.heading}>
                动态
              </Words>
            </>
          }
          item={OwnArticle}
          renderEmptyView={() => <Nothing button={{ title: '发布文章', push: 'MbPushData_write' }}>还没有发布文章</Nothing>}
        />
      </>
    );
  },
});

/**
 * Counts that are missing show as 0, so the three figures stand in place from the first drawing
 * on. The name has no such substitute and stays blank.
 */
const Profile = ({ member: { fuserphoto, fusername, fssl_4U, gzsl_XC, FCOUNT_1D } }: { member: Member }) => (
  <Card style={styles.profile}>
    <View style={styles.person}>
      <MbAvatar rounded size={72} source={pictureUrl(fuserphoto)} containerStyle={styles.face} />
      <Words size="medium" strong style={styles.name}>
        {fusername}
      </Words>
    </View>
    <FigureRow>
      <Figure label="粉丝">
        <Count>{fssl_4U ?? 0}</Count>
      </Figure>
      <Figure label="关注">
        <Count>{gzsl_XC ?? 0}</Count>
      </Figure>
      <Figure label="获赞与收藏">
        <Count>{FCOUNT_1D ?? 0}</Count>
      </Figure>
    </FigureRow>
  </Card>
);

/**
 * Long articles are cut to two lines of title and four of text, which keeps the cards short. The
 * bare number of likes would mean little when read aloud, so its label adds the unit: 5 becomes
 * 5个赞. The likes take all the free width of their line and so push the time to its end.
 */
const OwnArticle = ({ Ftitle, FcontentHtml, Fimg, wzsum_SH, sql_time }: RowOf<typeof MyArticles>) => (
  <Card listed style={styles.article}>
    <Words size="medium" strong numberOfLines={2}>
      {Ftitle}
    </Words>
    <Words color={textColor} numberOfLines={4}>
      {FcontentHtml}
    </Words>
    <ArticlePictures value={Fimg} />
    <View style={styles.line}>
      <Icon5 type="iconfont_pelv" name="icon-dianzan" size={16} color={quietColor} />
      <Words size="small" quiet aria-label={`${wzsum_SH ?? 0}个赞`} style={styles.likes}>
        {wzsum_SH ?? 0}
      </Words>
      <Words size="small" quiet>
        {sql_time}
      </Words>
    </View>
  </Card>
);

/**
 * The face is pulled up by 46 so that it rises over the card's upper edge, and the card's own top
 * margin of 42 leaves room for it above. Adjust the two together, along with the avatar's size of
 * 72.
 */
const styles = StyleSheet.create({
  profile: { marginTop: 42, marginHorizontal: 12 },
  person: { alignItems: 'center', gap: 4, marginBottom: 8 },
  face: { marginTop: -46, borderWidth: 3, borderColor: 'white', backgroundColor: 'white' },
  name: { textAlign: 'center' },
  heading: { marginTop: 16, marginHorizontal: 16 },
  article: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  likes: { flex: 1 },
});
