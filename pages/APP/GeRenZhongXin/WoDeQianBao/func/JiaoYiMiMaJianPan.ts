import { handlers } from '#/framework/runtime/page/handlers';

export const passwordLength = 6;

export default handlers({
  __initPage_JiaoYiMiMaJianPan() {
    Object.assign(this.state, { digits: '', message: '' });
  },

  /** The page around it shows it anew, with what the server said to the last password. */
  reset(message = '') {
    this.setState({ digits: '', message });
  },
});
