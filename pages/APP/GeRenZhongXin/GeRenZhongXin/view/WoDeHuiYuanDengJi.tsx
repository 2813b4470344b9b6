/*
 * Shows the member levels as a scrolling list of pictures, each with a strip that tells how the
 * member stands to that level. The rows come from one dataset, and LevelCard draws each of them.
 * The coloured ground is the list's header and so moves with the cards.
 */
import { StyleSheet, View } from 'react-native';
import { vipColor, whiteVeil } from '#/app/colors';
import { MbListView, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { HeadBar } from '#/pages/shared/layout/HeadBar';
import { HeadGround } from '#/pages/shared/layout/HeadGround';
import { MemberLevels } from '../dataset/HuiYuanDengJi';

/** 我的会员等级: every level, and how the member stands to it. */
export default page({
  look: { statusBarStyle: 'light-content' },
  datasets: { MbDataSet_QkVH6vYH: { model: MemberLevels, action: 'autoAction', follows: 'wallet' } },

  render: () => (
    <>
      <HeadBar title="我的会员等级" />
      <MbListView
        id="MbListView_x5g1j9IB"
        dataset="MbDataSet_QkVH6vYH"
        refreshable
        pagination
        hiddenFootText
        header={<HeadGround scrolls />}
        item={LevelCard}
        contentContainerStyle={styles.list}
      />
    </>
  ),
});

/**
 * An empty sql_type is taken to mean the level the member is at now, and the badge then says 当前等级.
 * The test is `||` and not `??`, so that an empty string counts as missing, too.
 */
const LevelCard = ({ Fimg, sql_typeInfo, sql_type }: RowOf<typeof MemberLevels>) => (
  <Card listed style={styles.card}>
    <View style={styles.picture}>
      <Picture source={pictureUrl(Fimg)} resizeMode="cover" />
    </View>
    <View style={styles.standing}>
      <Words size="small" color="white" style={styles.badge}>
        {sql_type || '当前等级'}
      </Words>
      <Words size="small">{sql_typeInfo}</Words>
    </View>
  </Card>
);

/**
 * The card drops its padding and clips its content, so the picture reaches the rounded edges. The
 * picture's height follows from its width: 351 wide gives 185 high, 702 gives 370. That reserves
 * the space before the picture has loaded.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: 12 },
  card: { padding: 0, overflow: 'hidden' },
  picture: { aspectRatio: 351 / 185 },
  // The member's standing lies over the foot of the picture, which names the level at its top.
  standing: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 10,
    padding: 10,
    backgroundColor: whiteVeil,
  },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 1,
    borderTopLeftRadius: 10,
    borderBottomRightRadius: 10,
    overflow: 'hidden',
    backgroundColor: vipColor,
  },
});
