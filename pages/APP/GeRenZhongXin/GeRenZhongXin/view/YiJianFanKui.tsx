/*
 * Collects a title, a text, pictures and attachments as feedback and hands the page to submit when
 * the button is pressed. The three forms are separate blocks on screen that all name the same
 * dataset, so their fields belong together.
 */
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { MbForm, MbFormField } from '#/framework/form';
import { MbFormAttachment, MbFormPictures } from '#/framework/form/more';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { Feedback } from '../dataset/YiJianFanKui';
import handlers, { submit } from '../func/YiJianFanKui';

/** 意见建议 */
export default page({
  handlers,
  saves: true,
  datasets: { MbDataSet_Wk6JCLwg: { model: Feedback } },

  // A new dataset id has to be changed in every form as well as in datasets. The method form of
  // render matters, because submit gets the page through this.
  render() {
    return (
      <>
        <MbNavigationBar title="意见建议" />
        <MbScrollView>
          <MbForm dataset="MbDataSet_Wk6JCLwg">
            <MbFormField id="MbFormFieldTextBox_sp4YRo7m" field="Ftitle" hiddenTitle placeholder="请输入标题" />
          </MbForm>
          <MbForm dataset="MbDataSet_Wk6JCLwg">
            <MbFormField id="MbFormField_kobPnH5w" field="Fcontent" hiddenTitle rowsNum={8} placeholder="请输入意见反馈内容" />
            <MbFormPictures field="Fimg" hiddenTitle prompt="添加图片" fileNum={3} unit="条凭证" />
          </MbForm>
          <MbForm dataset="MbDataSet_Wk6JCLwg">
            <MbFormAttachment field="Fattachments" fileType="image" />
          </MbForm>
        </MbScrollView>
        <Foot>
          <MainButton title="提交" onPress={() => submit(this)} />
        </Foot>
      </>
    );
  },
});
