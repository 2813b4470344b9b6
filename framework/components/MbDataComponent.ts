import { rowOf } from '#/framework/components/row';
import { misnamed } from '#/framework/core/misnamed';
import type { Model } from '#/framework/data/Model';
import { Control } from '#/framework/runtime/page/Control';

/** Where a control's value comes from. */
export interface DataProps<Value = any> {
  /** A data set of the page: the control shows `field` of its current record. */
  dataset?: string;
  /** The field to show. In a list row it needs no `dataset`: it is the row's own. */
  field?: string;
  /** A value that is shown whatever the data says. */
  value?: Value;
}

/**
 * Base of controls that show or edit one value. The data set's events reach a mounted control as `setValue`, and draw it
 * anew when its value becomes read-only or required, or no longer is. Controls in a list row need no events: the row
 * draws them anew when its record changes.
 */
export class MbDataComponent<Props = {}, State = {}> extends Control<
  Props & DataProps,
  State & { value?: any }
> {
  state = {} as State & { value?: any };

  componentDidMount() {
    super.componentDidMount();
    const { dataset, field } = this.props;
    // Registering also hands over the value that is there already.
    if (dataset && field) this.page?.dataStateManager.registerComponent(dataset, field, this.id);
    else if (field) this.checkRowField(field);
  }

  componentWillUnmount() {
    const { dataset } = this.props;
    if (this.isHeld && dataset) this.page?.dataStateManager.removeRegisteredCustomCc(dataset, this.id);
    super.componentWillUnmount();
  }

  private checkRowField(field: string) {
    const store = (rowOf(this.holder)?.model as Partial<Model> | undefined)?.store;
    if (store && !store.getField(field)) misnamed(this.page.name, `no field ${field} in the rows of ${store.config.aliasName}`);
  }

  setValue(value: any) {
    this.setState({ value });
  }

  get isBound() {
    const { dataset, field } = this.props;
    return !!field && !!(dataset || rowOf(this.holder));
  }

  /** Before the data set has rows there is no value, not even an empty one. */
  get hasRecord(): boolean {
    const { dataset } = this.props;
    const store = dataset && this.page?.[dataset];
    return !dataset || !!store && !(store.curStore ?? store).curRecordIsNull();
  }

  /** The field's value in the bound record as it is now. */
  getCurValue(): any {
    const { dataset, field } = this.props;
    if (!field) return undefined;
    const record = dataset ? this.page?.[dataset]?.curRecord : rowOf(this.holder)?.model.data;
    return record?.[field];
  }

  /** What the control shows: `value`, else what it was given last, else what the record holds. */
  getShownValue(): any {
    const { value, dataset } = this.props;
    if (value !== undefined) return value;
    if (!this.isBound) return this.state.value;
    return (dataset && this.state.value) || this.getCurValue();
  }
}
