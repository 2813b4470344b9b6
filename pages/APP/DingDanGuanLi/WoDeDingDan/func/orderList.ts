import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** Each list is a tab of my orders, and answers who has opened them. */
function passOn(this: MbComponent) {
  this.pushDataCallback();
}

/** An order of one of the lists has been cancelled, or goes back: what it held may wait in the cart. */
export default handlers({
  callback_iFFw6esN: passOn,
  callback_UlDt9wdO: passOn,
  callback_PySkivWR: passOn,
  callback_jPGXDIsB: passOn,
  callback_XctdNLDw: passOn,
});
