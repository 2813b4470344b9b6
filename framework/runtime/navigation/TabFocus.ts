import { Emitter } from '#/framework/core/emitter';

/** What a page needs of the navigator's handle; the rest goes along. */
export interface NavigationHandle {
  [method: string]: any;
  isFocused(): boolean;
  addListener(event: string, listener: (...args: any[]) => void): () => void;
}

/** Whether a page in a tab is in focus: while its tab is the shown one and the host's screen is in focus. */
export class TabFocus {
  /** The handle for the tab's page: the screen's own, but for the focus. */
  readonly navigation: NavigationHandle;

  private events = new Emitter();
  private isTold: boolean;

  constructor(
    private readonly screen: NavigationHandle,
    private isShown: boolean,
  ) {
    this.isTold = this.isFocused;
    this.navigation = {
      ...screen,
      isFocused: () => this.isFocused,
      addListener: (event, listener) => {
        if (event !== 'focus' && event !== 'blur') return screen.addListener(event, listener);
        const { remove } = this.events.on(event, listener);
        return remove;
      },
    };
  }

  private get isFocused() {
    return this.isShown && this.screen.isFocused();
  }

  setShown(isShown: boolean) {
    this.isShown = isShown;
    this.tell();
  }

  /** Follows the screen until the returned function is called. */
  follow() {
    const leave = ['focus', 'blur'].map((event) => this.screen.addListener(event, () => this.tell()));
    return () => leave.forEach((remove) => remove());
  }

  private tell() {
    const { isFocused } = this;
    if (isFocused === this.isTold) return;
    this.isTold = isFocused;
    this.events.emit(isFocused ? 'focus' : 'blur');
  }
}
