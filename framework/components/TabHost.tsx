import { TabPage, type Tab } from '#/framework/components/TabPage';
import { Control } from '#/framework/runtime/Control';

export interface TabHostProps<OneTab extends Tab = Tab> {
  tabs: OneTab[];
  /** The tab shown first; an index without a tab means the first. */
  initialIndex?: number;
  /** After another tab has been shown. */
  pageChanged?: (index: number) => void;
}

/** Base of the controls that show one page out of several. */
export abstract class TabHost<Props extends TabHostProps, State = {}> extends Control<Props, State & { index: number }> {
  /** By this name a page knows that it stands in a tab, and of which kind. */
  abstract readonly pName: 'MbTabs' | 'MbTabBar';

  protected get firstIndex() {
    const { tabs, initialIndex = 0 } = this.props;
    return initialIndex in tabs ? initialIndex : 0;
  }

  setIndex(index: number) {
    this.select(index);
  }

  protected select = (index: number) => {
    if (index === this.state.index || !(index in this.props.tabs)) return;
    this.setState({ index } as State & { index: number }, () => this.fire('pageChanged', index));
  };

  protected renderPage = (tab: Tab, index: number) => (
    <TabPage key={tab.id} tab={tab} index={index} isShown={index === this.state.index} host={this} />
  );
}
