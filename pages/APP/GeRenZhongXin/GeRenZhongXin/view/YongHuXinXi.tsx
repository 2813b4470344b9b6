import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { MbForm, MbFormField, MbFormSwitch } from '#/framework/form';
import { MbFormTime } from '#/framework/form/more';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { YQLFtOJG } from '../dataset/WoDeXinXi';
import handlers, { save } from '../func/YongHuXinXi';

/** 用户信息修改 */
export default page({
  handlers,
  saves: true,
  datasets: { MbDataSet_lRnj3NJ8: { model: YQLFtOJG } },

  render() {
    return (
      <>
        <MbNavigationBar title="用户信息修改" />
        <MbScrollView keyboardShouldPersistTaps="handled">
          <MbForm dataset="MbDataSet_lRnj3NJ8">
            <MbFormField field="fusername" autoComplete="name" />
            <MbFormTime field="fbirthday" format="yyyy-MM-dd" maximumDate={new Date()} />
            <MbFormSwitch field="fsex" openDescription="男" closeDescription="女" />
            <MbFormField field="femail" keyboardType="email-address" autoComplete="email" />
            <MbFormField field="ffax" keyboardType="phone-pad" />
          </MbForm>
        </MbScrollView>
        <Foot>
          <MainButton title="保存" onPress={() => save(this)} />
        </Foot>
      </>
    );
  },
});
