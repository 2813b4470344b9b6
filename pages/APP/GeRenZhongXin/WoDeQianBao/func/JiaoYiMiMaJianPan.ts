import { handlers } from '#/framework/runtime/page/handlers';

export const passwordLength = 6;

export default handlers({
  __initPage_JiaoYiMiMaJianPan() {
    Object.assign(this.state, { digits: '' });
  },

  /** The page around it shows it anew. */
  reset() {
    this.setState({ digits: '' });
  },

  addDigit(digit: string) {
    this.setState(({ digits }: any) => ({ digits: (digits + digit).slice(0, passwordLength) }));
  },

  removeDigit() {
    this.setState(({ digits }: any) => ({ digits: digits.slice(0, -1) }));
  },
});
