/*
 * Shows one activity, found by the pushed FGUID: a large picture, the rules as rich text and,
 * where there is somewhere to go, a button at the foot. `OwnRecord` stands between the data set
 * and the content, so the content is built from a record that exists, and the notice for a missing
 * one is given here.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbImage, MbNavigationBar, MbScrollView, RichText } from '#/framework/components';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { homeItem } from '#/pages/shared/layout/goHome';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { open } from '#/pages/shared/server/open';
import { WholeActivities } from '../dataset/JianKangShangCheng_HuoDongGuanLi';
import handlers, { wayOn, type Activity, type Told } from '../func/JianKangShangCheng_HuoDongNaRong';

/** 活动内容: what an online activity is about. */
export default page<PageWith<{ told: Told }>>({
  handlers,
  look: { pageBackgroundColor: 'white' },
  datasets: { MbDataSet_yhN5cWBn: { model: WholeActivities, given: 'FGUID' } },
  pushes: {
    MbPushData_JvMQTBGd: open('DianPuXiangQing', { unit: 'RP03nBlG' }),
    MbPushData_AhuqMSLH: open('ShangPinXiangQing', { unit: 'ZHP0I0tU' }),
  },

  // Without a pushed FGUID the bar gets the home item at its left; with one, `leftItems` stays
  // undefined.
  render() {
    return (
      <>
        <MbNavigationBar
          title="活动内容"
          leftItems={this.getPushCustomData()?.FGUID ? undefined : [homeItem]}
          rightItems={[{ id: 'MbNavMenuItem_IRZTK3U1', title: '分享', icon: { type: 'iconfont_dreva', name: 'icon-fenxiang1' } }]}
        />
        <OwnRecord dataset="MbDataSet_yhN5cWBn" missing="活动不存在或已结束">
          {(activity: Activity) => {
            // `wayOn` gives the action for this activity or nothing, and with nothing the whole
            // foot is left out. The foot stands outside the scroll view, so the button stays in
            // sight however long the picture and rules are.
            const goOn = wayOn(this, activity);
            return (
              <>
                <MbScrollView>
                  <MbImage value={activity.Fimg2} largeMode resizeMode="stretch" accessibilityLabel="活动内容" />
                  <View style={styles.rules}>
                    <RichText html={activity.Frule} />
                  </View>
                </MbScrollView>
                {goOn && (
                  <Foot>
                    <MainButton title="立即查看" onPress={goOn} />
                  </Foot>
                )}
              </>
            );
          }}
        </OwnRecord>
      </>
    );
  },
});

/**
 * Only the rules are padded; the picture above them gets no margin here.
 */
const styles = StyleSheet.create({ rules: { padding: 16 } });
