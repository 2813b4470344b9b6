import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { deviceEvents } from '#/framework/core/emitter';
import { t } from '#/framework/core/i18n';
import { misnamed } from '#/framework/core/misnamed';
import { untilAnswered, type FuncReply } from '#/framework/core/request';
import type { Collection } from '#/framework/data/Collection';
import type { SaveOptions } from '#/framework/data/collection/Saving';
import type { Row } from '#/framework/data/entity';
import { isReady, itemsFor, lookOf, type FlowAction, type Shown } from '#/framework/flow/barItems';
import { flowChangedEvent } from '#/framework/flow/flowChanged';
import { takeStep } from '#/framework/flow/takeStep';
import { useGround } from '#/framework/runtime/layout/SafeArea';
import { Colors } from '#/framework/runtime/navigation/cm';
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { Control } from '#/framework/runtime/page/Control';
import { handlerName } from '#/framework/runtime/page/handlers';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { keyboard } from '#/platform/keyboard';

interface MbFlowBarProps extends Shown {
  /** Runs before a step of the workflow. Setting the bar's `cancel` stops the step. */
  beforeflow?: (bar: MbFlowBar, action: FlowAction) => unknown;
  /** Runs after a step, in place of going back. */
  afterflow?: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** The data set's events that can change which items the bar offers. */
const changes = ['dirtychange', 'afteradd', 'afterload', 'afterremove', 'reset', 'clear', 'readonlychange'];

/** Saves the order that a data set holds, and takes the steps that its workflow allows the member. */
export class MbFlowBar extends Control<MbFlowBarProps> {
  cancel = false;
  private listening: { remove(): void }[] = [];

  componentDidMount() {
    super.componentDidMount();
    const { dataSet, page } = this;
    if (!dataSet) return misnamed(page.name, `no data set ${this.props.dataset}, for its bar`);
    const redraw = () => this.forceUpdate();
    this.listening = [
      keyboard.onShow(redraw),
      keyboard.onHide(redraw),
      ...changes.map((event) => dataSet.on(event, redraw)),
      dataSet.on('beforeremove', this.keepOrder),
      dataSet.on('aftersave', this.saved),
    ];
  }

  componentWillUnmount() {
    for (const subscription of this.listening) subscription.remove();
    super.componentWillUnmount();
  }

  private get dataSet(): Collection {
    return this.page[this.props.dataset ?? ''];
  }

  private get flow() {
    return this.page.flow;
  }

  // What it offers

  private get items() {
    return itemsFor(this.flow.task, this.props);
  }

  private isReady = (action: FlowAction) => {
    const { dataSet } = this;
    const isEmpty = !dataSet.getCount();
    return isReady(action, {
      isChanged: dataSet.getDirty(),
      isTyping: keyboard.isInUse() && !dataSet.isReadonly(),
      hasTask: !!this.flow.task?.ftaskguid,
      canAdd: isEmpty && dataSet.allowAdd(),
      canRemove: !isEmpty && dataSet.allowRemove(),
    });
  };

  /** Does what an item stands for, if it can be pressed. */
  openFuncWithName(action: FlowAction) {
    if (!this.items.includes(action)) refuse(t('Flow_hintFlowFuncInvalidate', { name: action }));
    else if (!this.isReady(action)) refuse(t('Flow_hintFlowFuncNotReady'));
    else return this.openFunc(action);
  }

  // What it does

  async openFunc(action: FlowAction, title = t(`Flow_${action}`)) {
    await this.page.safeHandler();
    const { dataSet } = this;
    switch (action) {
      case 'add':
        return void dataSet.add({});
      case 'delete':
        return void dataSet.remove(dataSet.curRecord);
      case 'cancel':
        return dataSet.reset(dataSet.curRecord);
      case 'save':
        return this.save();
    }
    // Unsaved changes are saved before the step. If that fails, the step is not taken.
    if (dataSet.getDirty()) await this.save({ isFollowed: true });
    const ftaskguid = this.flow.task?.ftaskguid ?? '';
    const step = action === 'saveFlowOut' ? 'flowOut' : action;
    this.cancel = false;
    await this.fire('beforeflow', this, step);
    if (this.cancel) return;
    await takeStep(this.page, { ftaskguid, action: step, title, onDone: () => this.afterStep(title) });
  }

  private async save(options?: SaveOptions) {
    await this.page.whileBusy(() => this.dataSet.save(options), t('Flow_saving'));
    this.tellOthers();
  }

  private afterStep(title: string) {
    if (this.handles('afterflow')) return this.fire('afterflow');
    this.finish(title);
  }

  private finish(name: string) {
    tellDone(this.page, t('Flow_hintFlowSuccess', { name }), { leave: this.leave });
  }

  private leave = () => {
    this.page.pushDataCallback();
    this.page.goBack();
  };

  private tellOthers() {
    if (this.flow.task) deviceEvents.emit(flowChangedEvent);
  }

  /** After every save, by the bar or the page: a new order has a task and a number from here on. */
  private saved = (reply: FuncReply, dataSet: Collection, options?: SaveOptions) => {
    if (reply.status !== 200 && !reply.success) return;
    const { task, order } = this.flow;
    const [first] = reply.outParameter?.flow ?? [];
    if (task && !task.ftaskguid && first) Object.assign(task, { ftaskguid: first.ftaskguid, forderguid: first.forderguid });
    if (order) order.fordernumber ||= dataSet.curRecord[dataSet.getNumberField()?.name ?? ''];
    this.forceUpdate();
    if (!options?.isFollowed) this.tellSaved();
  };

  /** A save leads back, unless the order has a workflow to go through or the page handles the save itself. */
  private tellSaved() {
    const stays = !!this.flow.task || this.page.hasHandler(handlerName('aftersave', this.props.dataset!));
    tellDone(this.page, t('Flow_saveSuccess'), { form: 'box', leave: stays ? () => {} : this.leave });
  }

  // Deleting

  /** Deleting the last row of an order would delete the order: the member is asked about that instead. */
  private keepOrder = (rows: Row[], dataSet: Collection, options?: Row) => {
    if (options?.toolbarRemove || !this.flow.task?.forderguid || rows.length < dataSet.getCount()) return;
    dataSet.cancel = true;
    this.del();
  };

  /** Deletes the whole order, if the member means it. */
  del() {
    askFirst(t('Flow_delete_confirm'), this.deleteOrder, { title: t('Func_labelHint'), isFinal: true });
  }

  /** An order that the server does not delete comes back, with what was typed in it. */
  private deleteOrder = async () => {
    const { dataSet, page } = this;
    const { forderguid, ftaskguid } = this.flow.task ?? {};
    const typed = dataSet.models.map((record) => [record.getUpdateOldData(), record.getModify()]);
    dataSet.remove([...dataSet.models], { toolbarRemove: true });
    try {
      await page.whileBusy(() =>
        untilAnswered((options) => dataSet.save({ requestParam: { forderguid, ftaskguid, ...options }, isFollowed: true })));
    } catch (error) {
      dataSet.reset();
      for (const [row, values] of typed) dataSet.getModel(row)?.set(values);
      throw error;
    }
    this.tellOthers();
    this.finish(t('Flow_delete'));
  };

  // Drawing

  render() {
    const { items } = this;
    if (!items.length || !this.dataSet) return null;
    return (
      <Foot style={[DefaultTheme.MbFlowBar?.containerStyle, this.props.style]}>
        {items.map((action) => {
          const { style, ...look } = lookOf(action);
          return (
            <MbButton
              key={action}
              {...look}
              type="custom"
              iconLocation="top"
              space={2}
              disabled={!this.isReady(action)}
              onPress={() => this.openFunc(action)}
              style={[styles.item, style]}
            />
          );
        })}
      </Foot>
    );
  }
}

/** The bar's ground reaches down to the edge of the screen, as the page's does. */
function Foot({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const ground = useGround();
  return <View style={[styles.bar, { marginBottom: -ground, paddingBottom: ground + 4 }, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    paddingTop: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.lineColor,
    backgroundColor: 'white',
  },
  item: { minWidth: 60, minHeight: 48, paddingHorizontal: 6 },
});
