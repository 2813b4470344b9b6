/*
 * Lists the offline activities as cards with a poster, a name, the period and a pill for the state
 * of the sign-up. signUpOf works out that state from the record, and the pill takes both its text
 * and its colours from it.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, paleAccent, paleGround, quietColor } from '#/app/colors';
import { MbListView, Phrases, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { open } from '#/pages/shared/server/open';
import { OfflineActivities } from '../dataset/HuoDongZhongXin';
import handlers, { signUpOf, type Activity } from '../func/HuoDongZhongXin_XianXia';

/** 活动中心：线下 */
export default page({
  handlers,
  datasets: { MbDataSet_eIeiisZe: { model: OfflineActivities, action: 'autoAction', follows: 'activities' } },
  pushes: { MbPushData_WZa1WgvI: open('HuoDongZhongXin_XianXiaXiangQing') },
  // OfflineActivity is declared further down, which works because this arrow reads it when the
  // page draws, after the module has loaded.
  render: () => <MbListView id="MbListView_q5rObr65" dataset="MbDataSet_eIeiisZe" refreshable pagination item={OfflineActivity} />,
});

/** Only the pill that asks the member to sign up has a strong colour. */
const pills = {
  去报名: { ink: 'white', ground: accentColor },
  已报名: { ink: accentColor, ground: paleAccent },
  已结束: { ink: quietColor, ground: paleGround },
};

const OfflineActivity = (activity: Activity) => {
  const signUp = signUpOf(activity);
  // The state is the key, so 已结束 gives quiet ink on pale ground. A state without an entry would
  // make this destructuring throw: a new one in signUpOf needs an entry here and in the buttons of
  // the detail page.
  const { ink, ground } = pills[signUp];
  return (
    <Card listed style={styles.card}>
      <View style={styles.poster}>
        <Picture source={pictureUrl(activity.Fimg1)} />
      </View>
      <Words size="medium" strong>
        {activity.Fname}
      </Words>
      <View style={styles.line}>
        <Phrases phrases={[activity.sql_stime1, activity.sql_etime1]} joint="至" size="small" quiet style={styles.time} />
        <Words size="small" color={ink} style={[styles.pill, { backgroundColor: ground }]}>
          {signUp}
        </Words>
      </View>
    </Card>
  );
};

/**
 * The time grows to push the pill to the right edge and shrinks so that a long period wraps.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  poster: { aspectRatio: 351 / 120, borderRadius: 8, overflow: 'hidden' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  time: { flexGrow: 1, flexShrink: 1 },
  pill: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 12, overflow: 'hidden' },
});
