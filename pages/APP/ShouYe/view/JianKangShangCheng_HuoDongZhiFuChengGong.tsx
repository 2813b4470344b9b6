/*
 * Shows the activity's Fimg5 picture and offers a button that opens a consultation with a
 * ready-made message. The picture depends on the activity's row, while the button works from the
 * separate ServiceContact dataset, so the two do not wait for each other in this view.
 */
import { MainButton } from '#/app/MainButton';
import { MbImage, MbNavigationBar, MbScrollView } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { consult } from '#/pages/shared/member/consult';
import { CurrentActivity, ServiceContact } from '../dataset/JianKangShangCheng_HuoDongGuanLi';

/** The activity's id. */
export type Told = { FGUID: string };

/** 客服详情: tells a member who has paid for an activity who looks after him. */
export default page<PageWith<{ told: Told }>>({
  look: { pageBackgroundColor: 'white' },
  datasets: {
    MbDataSet_kReR1Uvk: { model: ServiceContact, action: 'autoAction' },
    MbDataSet_n9mwDQKK: { model: CurrentActivity },
  },

  // Foot stands outside OwnRecord on purpose: the member can still reach 客服 when the activity has
  // ended and the text 活动不存在或已结束 takes the picture's place.
  render() {
    return (
      <>
        <MbNavigationBar title="客服详情" />
        <OwnRecord dataset="MbDataSet_n9mwDQKK" missing="活动不存在或已结束">
          {({ Fimg5 }: RowOf<typeof CurrentActivity>) => (
            <MbScrollView>
              <MbImage value={Fimg5} largeMode resizeMode="contain" accessibilityLabel="客服详情" />
            </MbScrollView>
          )}
        </OwnRecord>
        <Foot>
          <MainButton title="联系客服" onPress={() => consult(this.MbDataSet_kReR1Uvk, '我已支付体验金，成为体验官')} />
        </Foot>
      </>
    );
  },
});
