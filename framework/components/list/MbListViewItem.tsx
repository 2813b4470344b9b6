import { useId, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPressable } from '#/framework/components/button/press';
import { PressArea } from '#/framework/components/button/PressArea';
import { Touchable } from '#/framework/components/button/Touchable';
import { TickMark } from '#/framework/components/choice/Tick';
import type { MbListView } from '#/framework/components/list/MbListView';
import type { ListRecord } from '#/framework/components/list/records';
import type { RowHolder } from '#/framework/components/row';
import { t } from '#/framework/core/i18n';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { Control } from '#/framework/runtime/page/Control';
import { HolderContext, membersOf } from '#/framework/runtime/page/holder';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

interface ItemProps {
  model: ListRecord;
  index: number;
  list: MbListView;
  /** Another value has the row drawn anew. */
  version: unknown;
}

/**
 * A row of a list: it holds the controls drawn in it, and is the page's member under its record's id. Handlers of the
 * list and of the controls in it get the row first: `onPress_phVSZb4Y({ data }: MbListViewItem<Address>)`.
 */
export class MbListViewItem<Data = any> extends Control<ItemProps, { isSelected: boolean }> implements RowHolder {
  state = { isSelected: this.listView.isItemSelected(this.model) };

  componentDidMount() {
    super.componentDidMount();
    this.listView.cells.add(this);
  }

  componentWillUnmount() {
    this.listView.cells.delete(this);
    super.componentWillUnmount();
  }

  /** Rows are drawn anew when their record changes, which the data set tells them, and not with the page. */
  shouldComponentUpdate({ model, index, version }: ItemProps, state: unknown) {
    const { props } = this;
    return model !== props.model || index !== props.index || version !== props.version || state !== this.state;
  }

  get page(): MbComponent {
    return super.page;
  }

  get model() {
    return this.props.model;
  }

  get data(): Data {
    return this.model.data;
  }

  get index() {
    return this.props.index;
  }

  get listView() {
    return this.props.list;
  }

  getContext() {
    return this.page;
  }

  raise(event: string, id: string, ...args: any[]) {
    return this.page.raise(event, id, this, ...args);
  }

  setCurRecord() {
    this.listView.setCurRecord(this.model);
  }

  /** Opens the page to which that push node of the page leads. The row's data goes along. */
  push(pushId: string, extra: { data?: any } = {}) {
    const node = membersOf(this.page)[pushId];
    if (!node) return alert(t('common_hint'), t('ListView_hintItemNoPush', { pushId }));
    return node.onPress({ data: this.model.data, ...extra });
  }

  /** The control of that id in this row, else on the page. */
  getCmp(cId: string) {
    const control = membersOf(this)[cId] ?? membersOf(this.page)[cId];
    if (!control) alert(t('common_hint'), t('ListView_hintItemNoCmp', { cId }));
    return control ?? null;
  }

  // Selection

  getIsSelected() {
    return this.listView.isItemSelected(this.model);
  }

  /** Chooses the row. In a multiple selection it is turned over, or made as asked. */
  setSelected(selected?: boolean) {
    if (this.selectEnable) this.listView.selectItem(this.model, selected);
  }

  selectItem() {
    this.setSelected(true);
  }

  unSelectItem() {
    this.setSelected(false);
  }

  showSelection() {
    const isSelected = this.getIsSelected();
    if (isSelected !== this.state.isSelected) this.setState({ isSelected });
  }

  get selectEnable(): boolean {
    return this.listView.canSelect(this.model);
  }

  /** Draws the mark of a chosen row. Screen readers name it after the row's text. */
  private renderMark = (row: string) => {
    const { selectIconLocation, iconSelectedColor, iconNormalColor } = this.listView.props;
    const isSelected = this.getIsSelected();
    return (
      <View style={[styles.mark, selectIconLocation === 'left' ? styles.left : styles.right]}>
        <PressArea
          accessibilityRole={this.listView.props.multiSelect ? 'checkbox' : 'radio'}
          aria-checked={isSelected}
          aria-labelledby={row}
          disabled={!this.selectEnable}
          onPress={() => this.setSelected()}
          style={[styles.circle, !this.selectEnable && styles.disabled]}
        >
          <TickMark isTicked={isSelected} color={isSelected ? iconSelectedColor : iconNormalColor} />
        </PressArea>
      </View>
    );
  };

  render() {
    const { model, list } = this.props;
    const { item, push, singleSelect, multiSelect, rowSelectedStyle } = list.props;
    const content = item(model.data, this);
    const hold = list.handles('onLongPress') ? () => list.fire('onLongPress', this) : undefined;
    const row =
      isPressable(list) || hold ? (
        <Touchable
          push={push}
          onPress={() => list.fire('onPress', this)}
          onLongPress={hold}
          style={list.isPressed(model) && rowSelectedStyle}
        >
          {content}
        </Touchable>
      ) : (
        content
      );
    return (
      <HolderContext.Provider value={this}>
        {singleSelect || multiSelect ? (
          <Marked mark={this.renderMark}>{row}</Marked>
        ) : (
          row
        )}
      </HolderContext.Provider>
    );
  }
}

/** A row with its mark. The mark covers only the row, and not a heading above. */
function Marked({ mark, children }: { mark: (row: string) => ReactNode; children: ReactNode }) {
  const id = useId();
  return (
    <View>
      <View id={id}>{children}</View>
      {mark(id)}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  left: { left: 4 },
  right: { right: 4 },
  circle: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
});
