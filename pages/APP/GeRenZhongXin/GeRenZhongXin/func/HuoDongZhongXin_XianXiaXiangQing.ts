import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import { whenSignedIn } from '#/pages/shared/member/member';

export default handlers({
  __didMount_XianXiaXiangQing() {
    return this.MbDataSet_xmRHocOr.load({ FNUMBER: this.getPushCustomData()?.FNUMBER ?? '-' });
  },

  /** Who has signed in meanwhile may have signed up before. */
  __didReturn_XianXiaXiangQing() {
    return this.MbDataSet_xmRHocOr.reload();
  },

  /** "立即报名" */
  onPress_mALv6tIh() {
    const { MbDataSet_xmRHocOr: activities, MbDataSet_VvERVlLN: signUps } = this;
    whenSignedIn(this, () =>
      askFirst('是否报名?', () => {
        if (!signUps.data.length) signUps.add({ FNUMBER: activities.data[0].FNUMBER, Ftype: '线下活动' });
        return this.whileBusy(() => signUps.save());
      }),
    );
  },

  /** When it failed, the member has read why. He may be signed up all the same: the answer alone got lost. */
  aftersave_VvERVlLN({ status }) {
    const success = status === 200;
    this.pushDataCallback({ success });
    if (!success) return this.MbDataSet_xmRHocOr.reload();
    MessageManager.show('保存成功', 'success');
    this.goBack();
  },
});
