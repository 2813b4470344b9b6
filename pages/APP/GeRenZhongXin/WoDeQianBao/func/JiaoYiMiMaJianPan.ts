import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

export const passwordLength = 6;

export type Keypad = PageWith<{
  props: {
    /** Gets the digest of the whole password. */
    okFn?: (digest: string) => void;
  };
  state: { digits: string; message: string };
}>;

export default handlers<Keypad>({
  /** Empties the keypad when the page around shows it anew. `message` is what the server said to the last password. */
  reset(message = '') {
    this.setState({ digits: '', message });
  },
});
