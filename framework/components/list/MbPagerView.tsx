import { createRef } from 'react';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { MbTabs } from '#/framework/components/tabs/MbTabs';
import type { Tab } from '#/framework/components/tabs/TabPage';

interface MbPagerViewProps extends Omit<MbTabs['props'], 'id' | 'swipeEnabled'> {
  /** Makes the tab of a row. They follow the `tabs`, which are always there. */
  rowTab: (row: any) => Tab;
}

/** Pages under tabs, some of which come from the rows of a data set. */
export class MbPagerView extends RowsControl<MbPagerViewProps, { rows: any[] }> {
  state = { rows: [] as any[] };

  private pager = createRef<MbTabs>();

  addData(records: ListRecord[]) {
    this.setState({ rows: records.map(({ data }) => data) });
  }

  setPage(index: number) {
    this.pager.current?.setIndex(index);
  }

  render() {
    const { id, dataset, rowTab, tabs, pageChanged, ...rest } = this.props;
    return (
      <MbTabs
        {...rest}
        ref={this.pager}
        swipeEnabled
        tabs={[...tabs, ...this.state.rows.map(rowTab)]}
        pageChanged={(index) => this.fire('pageChanged', index)}
      />
    );
  }
}
