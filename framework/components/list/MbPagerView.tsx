import { createRef } from 'react';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { MbTabs } from '#/framework/components/tabs/MbTabs';
import type { Tab } from '#/framework/components/tabs/TabPage';

interface MbPagerViewProps extends Omit<MbTabs['props'], 'id' | 'swipeEnabled' | 'pageChanged'> {
  /** Makes the tab of a row. The rows' tabs stand after `tabs`, which are always there. */
  rowTab: (row: any) => Tab;
  /** After another page has been shown. The tabs of rows have no label here: their titles may say anything. */
  onPageSelected?: (position: number, label?: string) => void;
}

/** Pages under tabs, some of which come from the rows of a data set. */
export class MbPagerView extends RowsControl<MbPagerViewProps, { rows: any[] }> {
  state = { rows: [] as any[] };

  private pager = createRef<MbTabs>();
  /** The tab that was asked for before its row was there. */
  private wished = this.firstWish;

  private get firstWish() {
    const { tabs, initialIndex = 0 } = this.props;
    return initialIndex in tabs ? undefined : initialIndex;
  }

  addData(records: ListRecord[]) {
    this.setState({ rows: records.map(({ data }) => data) });
  }

  componentDidUpdate() {
    this.grantWish();
  }

  private grantWish() {
    const { wished } = this;
    if (wished === undefined || wished >= this.props.tabs.length + this.state.rows.length) return;
    this.wished = undefined;
    this.pager.current?.setIndex(wished);
  }

  setPage(position: number) {
    this.wished = position;
    this.grantWish();
  }

  private selected = (position: number) => {
    this.wished = undefined;
    this.fire('onPageSelected', position, this.props.tabs[position]?.title);
  };

  render() {
    const { id, dataset, rowTab, tabs, onPageSelected, ...rest } = this.props;
    return (
      <MbTabs
        {...rest}
        ref={this.pager}
        swipeEnabled
        tabs={[...tabs, ...this.state.rows.map(rowTab)]}
        pageChanged={this.selected}
      />
    );
  }
}
