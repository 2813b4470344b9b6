/*
 * Shows one offline activity, with its poster, price, times, place and rich-text content, and a
 * sign-up button at the foot. The page is opened with an FNUMBER, by which the dataset is given
 * its record. OwnRecord hands that record to the function inside it, and signUpOf then decides
 * which button is drawn.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, Phrases, Words } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { Picture } from '#/framework/components/picture/Picture';
import { RichText } from '#/framework/components/richText/RichText';
import { pictureUrl } from '#/framework/core/files/attachment';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { Price } from '#/pages/shared/goods/Price';
import { ActivitySignups, OfflineActivities } from '../dataset/HuoDongZhongXin';
import { signUpOf, type Activity } from '../func/HuoDongZhongXin_XianXia';
import handlers, { type Told } from '../func/HuoDongZhongXin_XianXiaXiangQing';

/** 活动详情 of an offline activity, which takes sign-ups. */
export default page<PageWith<{ told: Told }>>({
  handlers,
  datasets: {
    MbDataSet_xmRHocOr: { model: OfflineActivities, given: 'FNUMBER', follows: 'activities' },
    MbDataSet_VvERVlLN: { model: ActivitySignups },
  },

  // A fee of 30 is shown as a price, while 0, null or undefined gives 免费. The place is one text
  // cut at its spaces, so 'A B C' becomes three phrases, and a missing one becomes an empty list.
  // The foot stands outside the scroll view and stays in view while the content moves.
  render: () => (
    <>
      <MbNavigationBar title="活动详情" />
      <OwnRecord dataset="MbDataSet_xmRHocOr" missing="活动不存在或已删除">
        {(activity: Activity) => (
          <>
            <MbScrollView contentContainerStyle={styles.content}>
              <View style={styles.poster}>
                <Picture source={pictureUrl(activity.Fimg1)} />
              </View>
              <Card style={styles.card}>
                <View style={styles.line}>
                  <Words size="large" strong style={styles.name}>
                    {activity.Fname}
                  </Words>
                  {activity.Fmoney ? <Price money={String(activity.Fmoney)} /> : <Words strong>免费</Words>}
                </View>
                {activity.Fname_QL && <Words quiet>{activity.Fname_QL}</Words>}
              </Card>
              <Card style={styles.card}>
                <Fact title="报名时间" phrases={[activity.sql_strime2, activity.sql_etime2]} joint="至" />
                <Fact title="活动时间" phrases={[activity.sql_stime1, activity.sql_etime1]} joint="至" />
                <Fact title="活动地点" phrases={activity.sqlCity?.split(' ') ?? []} />
              </Card>
              <Card title="活动内容">
                <RichText html={activity.Fcontent} />
              </Card>
            </MbScrollView>
            <Foot>{buttons[signUpOf(activity)]()}</Foot>
          </>
        )}
      </OwnRecord>
    </>
  ),
});

/**
 * One entry for each state that signUpOf can return. They are functions, so just the button for
 * the current state is built.
 */
const buttons = {
  // The one button that can be pressed. It carries an id and no onPress, so keep the id in step
  // with the page's handlers.
  去报名: () => <MainButton id="MbButton_mALv6tIh" title="立即报名" />,
  已报名: () => <MainButton title="已经报名" disabled />,
  已结束: () => <MainButton title="报名结束" disabled />,
};

/**
 * A title over its phrases. The title is taken out and the rest goes on to Phrases; as it is
 * spread after quiet, a caller may override that.
 */
const Fact = ({ title, ...told }: { title: string } & ComponentProps<typeof Phrases>) => (
  <View style={styles.fact}>
    <Words strong>{title}</Words>
    <Phrases quiet {...told} />
  </View>
);

/**
 * The name grows to push the price to the right and shrinks so that a long name wraps.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  poster: { aspectRatio: 400 / 157, borderRadius: 12, overflow: 'hidden' },
  card: { gap: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  name: { flexGrow: 1, flexShrink: 1 },
  fact: { gap: 4 },
});
