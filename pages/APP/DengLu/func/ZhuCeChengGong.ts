import { handlers } from '#/framework/runtime/handlers';

export default handlers({
  __didMount_ZhuCeChengGong() {
    const { phone } = this.getPushCustomData();
    this.MbText_O2Pvx8TK.setValue(`您好!${phone}账号已经注册成功，欢迎使用！`);
  },
});
