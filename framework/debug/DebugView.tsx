/*
 * Draws a DebugInspector as a path, a strip of filters and a list whose rows open the next level.
 * The inspector holds the whole state of the walk: each change calls `forceUpdate`, and the render
 * reads path, filter and entries anew. `back` and `home` are there for an owner that holds a ref,
 * such as the panel or the input view. When `onSelect` is given, members also get a button that
 * hands over their path.
 */
import { Component } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { PressArea } from '#/framework/components/button/PressArea';
import { TabStrip } from '#/framework/components/tabs/TabStrip';
import { DebugInspector, filters, valueText, type PropertyEntry } from '#/framework/debug/DebugInspector';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface DebugViewProps {
  /** What to look into. */
  context?: any;
  /** The object's name in expressions: "this", unless given. */
  rootName?: string;
  /** Stands before the path. */
  label?: string;
  /** Gets the path of a member that is picked. Without it none can be. */
  onSelect?: (path: string) => void;
}

/** Walks through an object: its path, the filters, and the members of the level. */
export class DebugView extends Component<DebugViewProps> {
  /**
   * Built once per instance from the first props, so a later change of `context` or `rootName` has
   * no effect. An owner with another object to show must give the view a new `key`, as
   * DebugInputView does. Without a context there is no inspector, and the view stays empty.
   */
  private inspector =
    this.props.context && new DebugInspector(this.props.context, this.props.rootName ?? 'this', () => this.forceUpdate());

  back() {
    this.inspector?.back();
  }

  home() {
    this.inspector?.home();
  }

  private get path() {
    const { context, label } = this.props;
    const path = this.inspector?.formatRouteStr() ?? '';
    // At the root, the bare "this" gives way to the page's route name: a page whose `routeName` is
    // 'ShouYe' shows ` route:(ShouYe)`, and its member `rows` shows ` route:this.rows`. With a
    // label the path stays as it is, fit for use in an expression. Only an inspector yields
    // "this", so `context` is there to be read.
    return label ? label + path : ` route:${path === 'this' ? `(${context.routeName ?? '-'})` : path}`;
  }

  /**
   * The list's key joins path and filter, so a new level or filter mounts a fresh list instead of
   * keeping the old scroll position. Rows open by `typeof`, which is "object" for null too: that
   * leads to a level without entries, from which `back` returns. The heading has the type
   * "string", so it does not open itself again, and it gets no select button either.
   */
  render() {
    const { inspector } = this;
    const { onSelect } = this.props;
    return (
      <View style={styles.view}>
        <ScrollView horizontal style={styles.path}>
          <Words color="black" style={styles.pathText}>
            {this.path}
          </Words>
        </ScrollView>
        <TabStrip
          isSolid
          titles={filters.map(({ title }) => title)}
          index={inspector?.filter ?? 0}
          onSelect={(index) => inspector?.setCurTabIndex(index)}
          tabStyle={styles.tab}
        />
        <FlatList
          // Each level is shown from its top.
          key={`${this.path} ${inspector?.filter}`}
          data={inspector?.currentObjectProps}
          keyExtractor={(_entry, index) => String(index)}
          renderItem={({ item }) => (
            <Entry
              entry={item}
              open={item.type === 'object' ? () => inspector!.getNextObj(item) : undefined}
              select={onSelect && !item.isCur ? () => onSelect(inspector!.formatRouteStr(item)) : undefined}
            />
          )}
        />
      </View>
    );
  }
}

const colours: Record<string, string> = {
  object: 'green',
  undefined: 'red',
  function: 'purple',
  string: 'black',
  boolean: 'pink',
  number: '#fb9ce2',
};

/** Members in which pages and data sets keep their state: the list marks them with a colour. */
const weightyNames = ['props', 'refs', 'store', 'state', 'rows', 'model', 'dataCenter'];
/**
 * Compared with the class name of the value, whereas the list above is compared with the name of
 * the member.
 */
const weightyClasses = ['MbStoreEntity', 'DataEntity', 'DataSetContainer', 'Collection', 'ChildCollection'];

interface EntryProps {
  entry: PropertyEntry;
  open?: () => void;
  select?: () => void;
}

/**
 * `open` settles more than the press: a row without it has no arrow, and its value can be selected
 * as text instead. The heading goes without a kind mark and has its name in a stronger blue.
 */
function Entry({ entry, open, select }: EntryProps) {
  const { name, type, className, isCur } = entry;
  // `typeof` can also give "symbol" and "bigint", which have no colour of their own and turn out
  // gray.
  const color = colours[type] ?? 'gray';
  const isWeighty = weightyNames.includes(name) || weightyClasses.includes(className);
  return (
    <View style={styles.row}>
      <PressArea disabled={!open} onPress={open} style={styles.entry}>
        {!isCur && <KindMark kind={type} color={color} />}
        <Words numberOfLines={3} color={isCur ? '#2453fb' : '#7b73ef'} style={[styles.name, isWeighty && styles.weighty]}>
          {name}
        </Words>
        <Words selectable={!open} numberOfLines={12} color={color} style={styles.value}>
          {valueText(entry)}
        </Words>
        {open && <Icon5 type="font-awesome" name="angle-right" color="#aaa" size={20} />}
      </PressArea>
      {select && <MbButton title="select" titleSize="small" onPress={select} />}
    </View>
  );
}

/** The first letter of a kind, on its colour. */
export const KindMark = ({ kind, color }: { kind: string; color: string }) => (
  <View style={[styles.mark, { backgroundColor: color }]}>
    <Words size={8} color="white" style={styles.letter}>
      {kind.slice(0, 1).toUpperCase()}
    </Words>
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: 'white' },
  path: { height: 30, flexGrow: 0, flexShrink: 0 },
  pathText: { lineHeight: 30 },
  tab: { borderRadius: 20, height: 40 },
  row: { flexDirection: 'row', minHeight: 40, paddingLeft: 10, paddingVertical: 4 },
  entry: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 10 },
  mark: { width: 10, height: 10, alignItems: 'center', justifyContent: 'center' },
  letter: { lineHeight: 10 },
  name: { flexShrink: 1 },
  weighty: { backgroundColor: '#ffd7d7' },
  value: { flex: 1, minWidth: '40%' },
});
