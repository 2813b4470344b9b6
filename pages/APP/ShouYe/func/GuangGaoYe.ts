import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

const seconds = 3;

export default handlers({
  __didMount_GuangGaoYe() {
    let left = seconds;
    this.ticking = setInterval(() => {
      this.setState({ left: --left });
      if (!left) void leave(this);
    }, 1000);
  },

  __willUnmount_GuangGaoYe() {
    clearInterval(this.ticking);
  },
});

export function leave(page: MbComponent) {
  clearInterval(page.ticking);
  return page.MbPushData_jTkk8msN.push();
}
