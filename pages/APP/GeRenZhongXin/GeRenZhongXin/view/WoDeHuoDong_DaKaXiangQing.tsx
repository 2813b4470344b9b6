/*
 * Shows the check-ins of a single activity. The page that opens this one tells it an FGUID, and
 * the dataset names that field as given, to find the row. OwnRecord then hands the row to the
 * function inside it, or shows the text for a missing activity.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import type { RowOf } from '#/framework/data/entity';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Entry } from '#/pages/shared/layout/Entry';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { MyActivities } from '../dataset/WoDeHuoDong';

/**
 * Each hint is also its own React key in the list below, so no two of them may read the same.
 */
const hints = ['1.请根据客服提供的素材进行打卡累计', '2.请保持将每日打卡记录截图给客服', '3.如已发给客服，客服会后台上传累计次数'];

/** One of the member's activities. */
export type Told = { FGUID: string };

/** 活动详情: how often the member has checked in. */
export default page<PageWith<{ told: Told }>>({
  datasets: { MbDataSet_Tpv8UP47: { model: MyActivities, given: 'FGUID', follows: 'activities' } },

  // The count is a template string with a blank on either side, because JSX drops blanks next to a
  // line break: 12 check-ins read 已经累计打卡 12 次. The type of activity, 30 times within 60 days, is
  // fixed text and does not come from the row. The hints stand in the card of records, below the
  // values read from the row.
  render: () => (
    <>
      <MbNavigationBar title="活动详情" />
      <OwnRecord dataset="MbDataSet_Tpv8UP47" missing="没有找到这项活动">
        {({ Fcount, FstartTime }: RowOf<typeof MyActivities>) => (
          <MbScrollView contentContainerStyle={styles.content}>
            <Card style={styles.praise}>
              <Words size="large" strong>
                恭喜您！
              </Words>
              <Words size="medium">
                已经累计打卡
                <Words size="large" color={accentColor} strong>
                  {` ${Fcount ?? 0} `}
                </Words>
                次
              </Words>
              <View style={styles.picture}>
                <Picture source={require('#/app/resource/checkIns.png')} resizeMode="contain" />
              </View>
            </Card>
            <Card title="当前打卡类型">
              <Words>体验官30次打卡活动（60天内）</Words>
            </Card>
            <Card title="打卡记录">
              <Entry label="首次打卡时间">
                <Words>{FstartTime || '暂无'}</Words>
              </Entry>
              <Entry label="累计打卡次数">
                <Words>{Fcount ?? 0}次</Words>
              </Entry>
              {hints.map((hint) => (
                <Words key={hint} size="small" quiet style={styles.hint}>
                  {hint}
                </Words>
              ))}
            </Card>
          </MbScrollView>
        )}
      </OwnRecord>
    </>
  ),
});

/**
 * The picture gets a fixed box of 211 by 140 and is fitted inside it whole, without cropping.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  praise: { alignItems: 'center', gap: 8 },
  picture: { width: 211, height: 140 },
  hint: { marginTop: 6 },
});
