import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import type { Row } from '#/framework/data/entity';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface TreeProps {
  /** Fields that hold a record's own id, that of the record above it, and its name. Nothing and -1 mark the top. */
  childrenNodeField: string;
  parentNodeField: string;
  nodeNameField: string;
  /** Says whether a record can be opened. By default those can that have others below. */
  isParentNodeCondition?: (data: Row) => boolean;
  /** Draws a record in place of its name. */
  parentView?: (data: Row) => ReactNode;
  childrenView?: (data: Row) => ReactNode;
  /** Runs on a tap on a leaf, with its record. */
  onPress?: (record: ListRecord) => void;
  style?: StyleProp<ViewStyle>;
}

/** The records of a data set, each below the one that it belongs to. */
export class MbTreeView extends RowsControl<TreeProps, { records: ListRecord[] }> {
  state = { records: [] as ListRecord[] };

  addData(records: ListRecord[]) {
    this.setState({ records: [...records] });
  }

  render() {
    const { childrenNodeField, parentNodeField, style } = this.props;
    const below = Map.groupBy(this.state.records, ({ data }) => String(data[parentNodeField] ?? ''));
    const nodes = (records: ListRecord[], depth: number): ReactNode =>
      records.map((record) => {
        const children = below.get(String(record.data[childrenNodeField]));
        return <Node key={record.id} tree={this} record={record} depth={depth} branch={children && (() => nodes(children, depth + 1))} />;
      });
    return <View style={style}>{nodes([...(below.get('') ?? []), ...(below.get('-1') ?? [])], 0)}</View>;
  }

  press(record: ListRecord) {
    this.fire('onPress', record);
  }
}

interface NodeProps {
  tree: MbTreeView;
  record: ListRecord;
  depth: number;
  branch?: () => ReactNode;
}

function Node({ tree, record, depth, branch }: NodeProps) {
  const [isOpen, setOpen] = useState(false);
  const { data } = record;
  const { isParentNodeCondition, parentView, childrenView, nodeNameField } = tree.props;
  const isParent = isParentNodeCondition ? isParentNodeCondition(data) : !!branch;
  const view = isParent ? parentView : childrenView;
  const press = () => {
    setOpen(!isOpen);
    if (!branch) tree.press(record);
  };
  return (
    <>
      <PressArea aria-expanded={isParent ? isOpen : undefined} onPress={press} style={[styles.row, { paddingLeft: 10 + 28 * depth }]}>
        {isParent && !parentView && <Icon5 type="ii" name={isOpen ? 'chevron-down' : 'chevron-forward'} size={14} color="#666" />}
        {view ? view(data) : <Words numberOfLines={1}>{data[nodeNameField]}</Words>}
      </PressArea>
      {isOpen && branch?.()}
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 } });
