import type { ListRecord } from '#/framework/components/list/records';
import { Control } from '#/framework/runtime/page/Control';
import type { LoadInfo } from '#/framework/runtime/page/DataStateManager';

export interface RowsProps {
  /** A data set of the page. */
  dataset?: string;
}

/** Base of controls that show the rows of a data set: they get all records once mounted, and after every change. */
export abstract class RowsControl<Props = {}, State = {}> extends Control<Props & RowsProps, State> {
  abstract addData(records: ListRecord[], info: LoadInfo): void;

  componentDidMount() {
    super.componentDidMount();
    const { dataset } = this.props;
    if (dataset) this.page.dataStateManager.registerDataComponent(dataset, this.id, this);
  }

  componentWillUnmount() {
    const { dataset } = this.props;
    if (this.isHeld && dataset) this.page.dataStateManager.removeRegisteredDataCc(dataset, this.id);
    super.componentWillUnmount();
  }
}
