/*
 * Lets the member edit his own profile and save it. OwnRecord stands around the form and shows its
 * hint when there is no record to edit. The fields are bound to the dataset by name, and
 * saveMember stores that dataset, announces the change and then confirms it.
 */
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { MbForm, MbFormField, MbFormSwitch } from '#/framework/form';
import { MbFormTime } from '#/framework/form/more';
import { changed } from '#/framework/runtime/page/changes';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { save } from '#/pages/shared/server/save';
import { MemberProfile } from '../dataset/WoDeXinXi';

/** 用户信息修改 */
export default page({
  saves: true,
  datasets: { MbDataSet_lRnj3NJ8: { model: MemberProfile } },

  // The function given to OwnRecord ignores its argument, since the form finds the record through
  // the dataset id. The latest birthday offered is the moment of rendering.
  render() {
    return (
      <>
        <MbNavigationBar title="用户信息修改" />
        <OwnRecord dataset="MbDataSet_lRnj3NJ8" missing="请在“我的”中点击姓名修改用户信息">
          {() => (
            <>
              <MbScrollView>
                <MbForm dataset="MbDataSet_lRnj3NJ8">
                  <MbFormField field="fusername" autoComplete="name" />
                  <MbFormTime field="fbirthday" format="yyyy-MM-dd" maximumDate={new Date()} />
                  <MbFormSwitch field="fsex" openDescription="男" closeDescription="女" />
                  <MbFormField field="femail" keyboardType="email-address" autoComplete="email" />
                  <MbFormField field="ffax" keyboardType="phone-pad" />
                </MbForm>
              </MbScrollView>
              <Foot>
                <MainButton title="保存" onPress={() => saveMember(this)} />
              </Foot>
            </>
          )}
        </OwnRecord>
      </>
    );
  },
});

/**
 * The order matters: if save rejects, the lines after it do not run, so neither the announcement
 * nor the success message appears.
 */
async function saveMember(page: MbComponent) {
  await save(page, page.MbDataSet_lRnj3NJ8);
  // 'member' is the same word that datasets on other pages name in follows, so the spelling has to
  // match.
  changed('member');
  tellDone(page, '用户信息修改成功！', { form: 'bar' });
}
