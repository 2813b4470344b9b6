/*
 * Signs the member up for the activity that the page has loaded. A press makes sure of the
 * sign-in, then asks, and only then saves a record made of the activity's number and the member's
 * id.
 */
import { OrgFunc } from '#/framework/core/session';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { whenSignedIn } from '#/pages/shared/member/member';
import { save } from '#/pages/shared/server/save';

export type Told = { FNUMBER: string };

export default handlers({
  /** "立即报名" */
  onPress_mALv6tIh() {
    whenSignedIn(this, () => askFirst('是否报名?', () => signUp(this)));
  },
});

async function signUp(page: MbComponent) {
  const { MbDataSet_xmRHocOr: activities, MbDataSet_VvERVlLN: signUps } = page;
  const { FNUMBER } = activities.data[0];
  // A record that is there already, such as one whose save failed, is saved again and not added
  // twice.
  if (!signUps.data.length) signUps.add({ FNUMBER, Ftype: '线下活动', FuserId: OrgFunc.userId() });
  // Activities load anew even after a failure: the member may be signed up, and only the answer got lost.
  await save(page, signUps).finally(() => changed('activities'));
  // Not reached after a failed save, whose error passes through `finally`.
  tellDone(page, '保存成功', { form: 'bar' });
}
