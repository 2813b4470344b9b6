/*
 * Offers rows as groups of options in a sliding panel and turns what is chosen into values, rows
 * and query conditions. The rows come from its own request when `modelPath` is set, or are handed
 * in through `addData`; `treeOf` sorts them into groups, with tabs if there are any. Each tap
 * updates `chosen`, from which `selection` derives everything that is reported. `valueDidChange`
 * follows every choice and reset, while `didFinishSelect` waits for the confirm button.
 */
import { createRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MbFloatLayout } from '#/framework/components/box/MbFloatLayout';
import { MbButton } from '#/framework/components/button/MbButton';
import { PressArea } from '#/framework/components/button/PressArea';
import { choose } from '#/framework/components/choice/choices';
import { conditionsOf, treeOf, type Chosen, type ConditionFields, type ConditionGroup, type ConditionRule } from '#/framework/components/choice/conditionTree';
import { TagCloud } from '#/framework/components/choice/TagCloud';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { Scroll } from '#/framework/components/list/Scroll';
import { TabStrip } from '#/framework/components/tabs/TabStrip';
import { uriconfig } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import type { Row } from '#/framework/data/entity';
import type { Params } from '#/framework/data/Params';
import { queryHelper } from '#/framework/data/queryHelper';
import { Where } from '#/framework/data/Where';
import { Busy } from '#/framework/runtime/layout/Busy';
import { GestureBar } from '#/framework/runtime/layout/SafeArea';
import { Words } from '#/framework/runtime/layout/Words';

interface Selection {
  values: unknown[];
  /**
   * Runs parallel to `values`: the entry at an index is the row from which the value at that index
   * was taken.
   */
  datas: Row[];
  /** The conditions for a data set's `load`; undefined when nothing is chosen. */
  conditions?: Params;
}

interface ConditionSelectProps extends ConditionFields, ConditionRule {
  /** The model whose rows are offered, where the page has no data set for them. */
  modelPath?: string;
  funcPath?: string;
  /** Whether several options of a group can be chosen: for all groups alike, or by a field of each group's row. */
  canMutilSelect?: boolean;
  mutilSelectField?: string;
  /** Whether a choice in one group takes back those in the others. */
  onlySelectOne?: boolean;
  /** The edge at which the panel stands, and how much of the page it leaves free. */
  showDirection?: 'left' | 'right' | 'up' | 'down';
  translucentPadding?: number;
  valueDidChange?: (values: unknown[], conditions?: Params) => void;
  didFinishSelect?: (selection: Selection) => void;
}

interface ConditionSelectState {
  /**
   * Undefined until rows have come, which is not the same as an empty list: only undefined brings
   * up the busy sign or the failure hint.
   */
  rows?: Row[];
  hasFailed?: boolean;
  /**
   * Keyed by the group's id. Each entry keeps the chosen rows and their values together, so both
   * must be replaced at once.
   */
  chosen: Chosen;
  /**
   * The tab last selected. It may lie beyond the tabs of newer rows, so `renderGroups` limits it
   * before use.
   */
  tab: number;
}

/** A panel of conditions in groups, which narrow a list. `show()` opens it; what is chosen stays when it closes. */
export class MbConditionSelectModal extends RowsControl<ConditionSelectProps, ConditionSelectState> {
  state: ConditionSelectState = { chosen: {}, tab: 0 };

  private panel = createRef<MbFloatLayout>();

  componentDidMount() {
    super.componentDidMount();
    // Loads on mounting rather than in `show`, so the rows may already be there when the panel
    // opens. Without a `modelPath` the panel stays busy until `addData` or `loadError` is called.
    if (this.props.modelPath) void this.load();
  }

  show() {
    this.panel.current?.show();
  }

  dismiss = () => {
    // A tap beside the panel closes it within `MbFloatLayout` and does not pass through here. No
    // `didFinishSelect` follows then, though each choice has already been reported by
    // `valueDidChange`.
    this.panel.current?.hide();
  };

  addData(records: ListRecord[]) {
    this.setState({ rows: records.map(({ data }) => data), hasFailed: false });
  }

  /** Says that the rows could not be had, unless earlier ones are there: those stay. */
  loadError() {
    this.setState({ hasFailed: true });
  }

  private load = async () => {
    const { modelPath, funcPath } = this.props;
    // Clearing the flag brings back the busy sign on a retry, as long as no rows are there.
    this.setState({ hasFailed: false });
    const where = new Where();
    // This is the only request made; the panel asks for no further page when it is scrolled.
    where.setPage(1, 1000);
    try {
      const reply = await queryHelper.query(where, modelPath, funcPath, { request, url: uriconfig.queryUrl });
      this.setState({ rows: reply.dataPack.rows });
    } catch {
      // The error itself goes no further. The panel shows a hint instead, and a tap on it calls
      // `load` again.
      this.loadError();
    }
  };

  private get selection(): Selection {
    const groups = Object.values(this.state.chosen);
    const conditions = conditionsOf(this.state.chosen, this.props);
    return { values: groups.flatMap(({ values }) => values), datas: groups.flatMap(({ rows }) => rows), conditions };
  }

  private press({ id, row }: ConditionGroup, option: Row) {
    const { mutilSelectField, canMutilSelect = true, onlySelectOne } = this.props;
    // When `mutilSelectField` is given, it alone decides, by the group's own row, and
    // `canMutilSelect` is not consulted for the choice.
    const multiSelect = mutilSelectField ? !!row[mutilSelectField] : canMutilSelect;
    const rows = choose(this.state.chosen[id]?.rows ?? [], option, { multiSelect });
    const own = { [id]: { rows, values: rows.map(this.valueOf) } };
    // With groups a and b chosen, a tap in a keeps b and replaces a's entry; with `onlySelectOne`
    // the result holds a alone. The report waits for the callback because `selection` reads the
    // state, which is not yet updated before that.
    this.setState({ chosen: onlySelectOne ? own : { ...this.state.chosen, ...own } }, () => {
      const { values, conditions } = this.selection;
      this.fire('valueDidChange', values, conditions);
    });
  }

  /**
   * An option whose value field is missing or falsy counts by its display field, so a model
   * without separate values needs no `valueField`.
   */
  private valueOf = (option: Row) => option[this.props.valueField ?? ''] || option[this.props.displayField];

  /**
   * Clears the groups of all tabs and leaves the panel open. The handler gets no conditions, just
   * as when nothing is chosen.
   */
  private reset = () => this.setState({ chosen: {} }, () => this.fire('valueDidChange', []));

  /**
   * Reports before closing, and keeps `chosen`, so the panel shows the same choice when it opens
   * again.
   */
  private confirm = () => {
    this.fire('didFinishSelect', this.selection);
    this.dismiss();
  };

  /**
   * `includes` compares by identity: an option shows as chosen only if it is the very row object
   * held in `chosen`. A copy with equal fields would not count.
   */
  private renderGroup = (group: ConditionGroup) => (
    <View key={group.id} style={styles.group}>
      <Words strong>{group.row[this.props.displayField]}</Words>
      <TagCloud
        titles={group.options.map((option) => String(option[this.props.displayField] ?? ''))}
        multiSelect={this.props.canMutilSelect ?? true}
        isChosen={(index) => !!this.state.chosen[group.id]?.rows.includes(group.options[index])}
        onPress={(index) => this.press(group, group.options[index])}
      />
    </View>
  );

  private renderGroups() {
    const { rows, hasFailed, tab } = this.state;
    if (!rows && !hasFailed) return <Busy style={styles.instead} />;
    // Reached only after a failure. Without a `modelPath` there is nothing to load again, so the
    // hint cannot be pressed.
    if (!rows) {
      return (
        <PressArea disabled={!this.props.modelPath} onPress={this.load} style={styles.instead}>
          <Words quiet>{t(this.props.modelPath ? 'MbConditionSelection_hintReLoad' : 'MbConditionSelection_hintLoadFailed')}</Words>
        </PressArea>
      );
    }
    const tree = treeOf(rows, this.props);
    // If tab 3 was selected and new rows bring only two tabs, this gives min(3, 1) = 1, the last
    // one. Without tabs it gives 0 and is not used. `tree.groups` holds one list of groups per tab
    // if there are tabs, and otherwise is the list itself.
    const index = Math.min(tab, (tree.tabs?.length ?? 1) - 1);
    return (
      <>
        {tree.tabs && (
          <TabStrip
            titles={tree.tabs.map((row) => String(row[this.props.displayField]))}
            index={index}
            onSelect={(chosen) => this.setState({ tab: chosen })}
          />
        )}
        <Scroll style={styles.groups}>{(tree.tabs ? tree.groups[index] : tree.groups).map(this.renderGroup)}</Scroll>
      </>
    );
  }

  render() {
    const { showDirection = 'left', translucentPadding } = this.props;
    return (
      <Panel direction={showDirection} free={translucentPadding} panel={this.panel}>
        {this.renderGroups()}
        <View style={styles.foot}>
          <MbButton type="outline" title={t('common_reset')} onPress={this.reset} style={styles.button} />
          <MbButton type="solid" title={t('common_confirm')} onPress={this.confirm} style={styles.button} />
        </View>
      </Panel>
    );
  }
}

/**
 * Translates the directions into the edge names of `MbFloatLayout`.
 */
const edges = { left: 'left', right: 'right', up: 'top', down: 'bottom' } as const;

interface PanelProps {
  direction: keyof typeof edges;
  free?: number;
  panel: React.RefObject<MbFloatLayout | null>;
  children: React.ReactNode;
}

/** The panel itself. Its content keeps clear of the phone's own bars. */
function Panel({ direction, free, panel, children }: PanelProps) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const isBeside = direction === 'left' || direction === 'right';
  // In a window 390 wide, a panel at the left with no `free` given is 390 - 80 = 310 wide. Above
  // and below, the height counts, and 200 stay free by default.
  const floatSize = isBeside ? width - (free ?? 80) : height - (free ?? 200);
  // A panel from below does not get the top inset, and `MbFloatLayout` adds its `GestureBar`
  // itself. Panels at the sides reach both ends of the page, so they need the inset as well as a
  // bar of their own.
  return (
    <MbFloatLayout
      ref={panel}
      floatPosition={edges[direction]}
      floatSize={floatSize}
      style={direction !== 'down' && { paddingTop: top }}
    >
      {children}
      {isBeside && <GestureBar />}
    </MbFloatLayout>
  );
}

const styles = StyleSheet.create({
  instead: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 120 },
  groups: { flex: 1 },
  group: { gap: 8, padding: 16 },
  foot: { flexDirection: 'row', gap: 12, padding: 12 },
  button: { flex: 1, minHeight: 48 },
});
