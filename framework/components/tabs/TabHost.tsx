import { TabPage, type Tab } from '#/framework/components/tabs/TabPage';
import { MbBadge } from '#/framework/components/text/MbBadge';
import { Control } from '#/framework/runtime/page/Control';
import { keyboard } from '#/platform/keyboard';

export interface TabHostProps<OneTab extends Tab = Tab> {
  tabs: OneTab[];
  /** The tab shown first; an index without a tab means the first. */
  initialIndex?: number;
  /** Runs after another tab has been shown. */
  pageChanged?: (index: number) => void;
}

interface TabState {
  index: number;
  /** The counts at the tabs' titles. */
  badges: Record<string, number | string | undefined>;
}

/** Base of the controls that show one page out of several. */
export abstract class TabHost<Props extends TabHostProps> extends Control<Props, TabState> {
  /** The host's kind. By it a page knows that it stands in a tab. */
  abstract readonly pName: 'MbTabs' | 'MbTabBar';

  state: TabState = { index: this.firstIndex, badges: {} };

  protected get firstIndex() {
    const { tabs, initialIndex = 0 } = this.props;
    return initialIndex in tabs ? initialIndex : 0;
  }

  setIndex(index: number) {
    this.select(index);
  }

  /** A count at the tab's title. 0 shows none. */
  setBadge(id: string, count?: number | string) {
    this.setState(({ badges }) => ({ badges: { ...badges, [id]: count } }));
  }

  protected renderBadge({ id }: Tab, isAtCorner = false) {
    const count = this.state.badges[id];
    return !!count && count !== '0' && <MbBadge value={count} isAtCorner={isAtCorner} />;
  }

  protected select = (index: number) => {
    if (index === this.state.index || !(index in this.props.tabs)) return;
    // What is typed would go on into a field that nobody sees.
    void keyboard.dismiss();
    this.setState({ index }, () => this.fire('pageChanged', index));
  };

  protected renderPage = (tab: Tab, index: number) => (
    <TabPage key={tab.id} tab={tab} index={index} isShown={index === this.state.index} host={this} />
  );
}
