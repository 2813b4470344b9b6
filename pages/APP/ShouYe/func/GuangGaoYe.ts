/*
 * Counts down from 3 once a second and moves on at 0.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

export type Advertisement = PageWith<{
  ticking?: ReturnType<typeof setInterval>;
  /**
   * Undefined until the first tick, then 2, 1 and 0.
   */
  state: { left?: number };
}>;

const seconds = 3;

export default handlers<Advertisement>({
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

export function leave(page: Advertisement) {
  // Stopping the ticks first keeps the countdown from pushing again after an early leave.
  clearInterval(page.ticking);
  return page.MbPushData_jTkk8msN.push();
}
