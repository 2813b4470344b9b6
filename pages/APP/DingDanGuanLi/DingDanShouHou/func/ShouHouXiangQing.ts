/*
 * Turns the outcome of loading into page state: the last case, a missing flag or a failure.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import type { Case } from './cases';
import { failed } from './pushed';

export default handlers({
  afterload_FAMMCbWp(_reply, cases: Case[]) {
    this.setState({ shown: cases.at(-1), isMissing: !cases.length });
  },

  loaderror_FAMMCbWp() {
    failed(this);
  },
});
