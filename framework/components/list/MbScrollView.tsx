import { createRef } from 'react';
import { Scroll, type ScrollProps } from '#/framework/components/list/Scroll';
import { Control } from '#/framework/runtime/page/Control';

interface MbScrollViewProps extends Omit<ScrollProps, 'id' | 'onRefresh' | 'onScrollStart' | 'onScrollStop'> {
  /** Whether a pull runs `onRefresh`. Without it a pull refreshes the lists inside. */
  enableRefresh?: boolean;
  /** Runs on a pull. It gets a function that ends the busy sign. */
  onRefresh?: (endRefresh: () => void) => void;
}

export class MbScrollView extends Control<MbScrollViewProps> {
  readonly scrollView = createRef<Scroll>();
  endRefresh = () => {};

  /** Refreshes as a pull does. */
  onRefresh() {
    void this.scrollView.current?.refresh();
  }

  /** Shows or ends the busy sign, and nothing else. */
  setRefreshing(isRefreshing: boolean) {
    if (!isRefreshing) this.endRefresh();
    this.scrollView.current?.setState({ isRefreshing });
  }

  scrollToTop() {
    this.scrollView.current?.scrollTo(0);
  }

  scrollToEnd() {
    this.scrollView.current?.scrollToEnd();
  }

  private pulled = () =>
    new Promise<void>((resolve) => {
      this.endRefresh = resolve;
      if (this.handles('onRefresh')) this.fire('onRefresh', resolve);
      else resolve();
    });

  render() {
    const { id, enableRefresh, onRefresh, ...rest } = this.props;
    return <Scroll {...rest} ref={this.scrollView} onRefresh={enableRefresh ? this.pulled : undefined} />;
  }
}
