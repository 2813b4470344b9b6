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
    const { id, dataset } = this.props;
    if (id && dataset) this.page.dataStateManager.registerDataComponent(dataset, id, this);
  }

  componentWillUnmount() {
    const { id, dataset } = this.props;
    const isHeld = !!id && this.holder?.[id] === this;
    if (isHeld && dataset) this.page.dataStateManager.removeRegisteredDataCc(dataset, id);
    super.componentWillUnmount();
  }
}
