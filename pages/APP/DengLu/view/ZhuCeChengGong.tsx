/*
 * Confirms the registration with the phone number handed over by ZhuCe, and offers one button to
 * the sign-in, whose handler goes back or opens a new DengLu.
 */
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar } from '#/framework/components';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Outcome } from '#/pages/shared/layout/Outcome';
import handlers, { type Told } from '../func/ZhuCeChengGong';

/** 注册完成 */
export default page<PageWith<{ told: Told }>>({
  handlers,
  look: { pageBackgroundColor: 'white' },
  pushes: { MbPushData_cerkicUh: { page: 'DengLu', navigationType: 'replace' } },

  render() {
    // Both defaults cover a page opened without data: the phone is then empty, and the text begins
    // "您好!账号已经注册成功".
    const { phone = '' } = this.getPushCustomData() ?? {};
    return (
      <>
        <MbNavigationBar id="MbNavigationBar_TqI4PRTS" title="注册完成" />
        <Outcome height={240} heading="注册完成" text={`您好!${phone}账号已经注册成功，欢迎使用！`}>
          <MainButton id="MbButton_X7ThSbjG" title="前往登录" />
        </Outcome>
      </>
    );
  },
});
