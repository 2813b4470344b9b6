import { MbComponent } from '#/framework/runtime/page/MbComponent';
import { handOver } from '#/framework/screens/scanned';

/** Base of the screens that find one text for the page that opened them. */
export class MbFormComponent extends MbComponent<{}, { isFinished?: boolean }> {
  private isFinished = false;

  /** Runs the work once. Until the screen has gone, the camera goes on seeing the code, and a finger may tap twice. */
  protected finish(work: () => void) {
    if (this.isFinished) return;
    this.isFinished = true;
    this.setState({ isFinished: true });
    work();
  }

  handleResult(text: string) {
    handOver(text, this.getParams());
  }
}
