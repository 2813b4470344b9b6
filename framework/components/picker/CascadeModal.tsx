/*
 * Lets a member walk down a tree on a sheet, one level at a time, and hands over the nodes from
 * the top to the leaf that ends the walk. The sheet loads the tree, looks up the names of the
 * present choice in it and opens the level where choosing goes on. Two states drive the display:
 * the chain of chosen nodes, and the level whose list is shown. Tabs move between levels, while a
 * tap in the list changes the chain. Nodes are compared as objects, so the chain has to hold nodes
 * of the loaded tree itself.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Strip } from '#/framework/components/list/Strip';
import { PickerSheet } from '#/framework/components/picker/PickerSheet';
import { showSheet } from '#/framework/components/picker/sheet';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Failure } from '#/framework/runtime/layout/Failure';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';

export interface TreeNode {
  name: string;
  /** The key of the row from which the node was made, and what a record stores for it. */
  id?: string;
  value?: string;
  /** Empty for a leaf. */
  children: TreeNode[];
}

interface CascadeOptions {
  title?: string;
  /** The tree's top level. It may still be on its way, and is asked for again after a failure. */
  load: () => Promise<TreeNode[]>;
  /** The names of the present choice, from the top down. */
  path?: string[];
  /** Called with the chosen nodes once a leaf is among them. */
  onSelectValue: (chain: TreeNode[]) => void;
}

/** One path through a tree, chosen level by level. */
export const CascadeModal = {
  show: (options: CascadeOptions) => void showSheet((close) => <Cascade {...options} close={close} />),
};

/** The nodes of these names, as far as the tree has them. */
function findChain(tree: TreeNode[], path: string[]) {
  // Stops at the first name that its level lacks and keeps what was found: for A, B, X, where B
  // has no X, the chain is A, B. Among siblings of the same name the first one wins.
  const chain: TreeNode[] = [];
  for (const name of path) {
    const level: TreeNode[] = chain.at(-1)?.children ?? tree;
    const node = level.find((candidate) => candidate.name === name);
    if (!node) break;
    chain.push(node);
  }
  return chain;
}

interface CascadeProps extends CascadeOptions {
  close: (then?: () => void) => void;
}

function Cascade({ title, load, path = [], onSelectValue, close }: CascadeProps) {
  // Undefined while the tree is awaited, then either the tree or the word for a failure.
  const [tree, setTree] = useState<TreeNode[] | 'failed'>();
  const [chain, setChain] = useState<TreeNode[]>([]);
  const [level, setLevel] = useState(0);
  // Waiting, failure and lists share this height, so the sheet keeps its size when the tree
  // arrives.
  const height = useWindowDimensions().height * 0.6;

  // Depends on the tree alone: retrying sets it back to undefined, which starts the next load. An
  // empty tree is still an array and is not asked for again.
  useEffect(() => {
    if (tree) return;
    // Turned off by the cleanup, so an answer that comes after the sheet is gone changes nothing.
    let here = true;
    const show = (loaded: TreeNode[] | 'failed') => {
      if (!here) return;
      setTree(loaded);
      if (loaded === 'failed') return;
      const present = findChain(loaded, path);
      setChain(present);
      // Opens the level below the last node found, or that node's own level if it is a leaf. Two
      // nodes give level 2 when the second has children and level 1 when it has none; no nodes
      // give 0.
      setLevel(Math.max(0, present.length - (present.at(-1)?.children.length ? 0 : 1)));
    };
    load().then(show, () => show('failed'));
    return () => void (here = false);
  }, [tree]);

  const choose = (node: TreeNode) => {
    // A second tap on a chosen node keeps the choices below it.
    const next = chain[level] === node ? chain : [...chain.slice(0, level), node];
    setChain(next);
    // A node with children leads one level down. A leaf ends the walk, and its answer is passed to
    // the closing sheet.
    if (node.children.length) setLevel(level + 1);
    else close(() => onSelectValue(next.slice(0, level + 1)));
  };

  // True while a level is left to choose from. It adds a last tab with a prompt: a chain of two
  // nodes whose second has children shows three tabs.
  const isOpenEnded = !!tree && !!(chain.length ? chain.at(-1)!.children.length : tree.length);
  const names = [...chain.map(({ name }) => name), ...(isOpenEnded ? [t('CascadeModal_pleaseSelect')] : [])];
  return (
    <PickerSheet title={title} cancel={() => close()}>
      <View style={{ height }}>
        {Array.isArray(tree) ? (
          <>
            <View accessibilityRole="tablist" style={styles.tabs}>
              <Strip contentContainerStyle={styles.strip}>
                {names.map((name, index) => (
                  <Tab key={index} name={name} isOpen={index === level} onPress={() => setLevel(index)} />
                ))}
              </Strip>
            </View>
            <Level
              key={names.slice(0, level).join('/')}
              nodes={(level ? chain[level - 1]?.children : tree) ?? []}
              chosen={chain[level]}
              choose={choose}
            />
          </>
        ) : (
          <View style={styles.waiting}>
            {tree === 'failed' ? <Failure retry={() => setTree(undefined)} /> : <Busy />}
          </View>
        )}
      </View>
    </PickerSheet>
  );
}

const Tab = ({ name, isOpen, onPress }: { name: string; isOpen: boolean; onPress: () => void }) => (
  <PressArea
    accessibilityRole="tab"
    aria-selected={isOpen}
    onPress={onPress}
    style={[styles.tab, isOpen && { borderBottomColor: DefaultTheme.themeColor }]}
  >
    <Words color={isOpen ? DefaultTheme.themeColor : undefined}>{name}</Words>
  </PressArea>
);

/**
 * The list computes its offsets from this height, and the row style uses it too. If the two
 * differed, the list would begin at the wrong row.
 */
const rowHeight = 48;

/** One level of the tree, scrolled to its chosen node. */
function Level({ nodes, chosen, choose }: { nodes: TreeNode[]; chosen?: TreeNode; choose: (node: TreeNode) => void }) {
  // A chosen node at place 7 lets the list begin at row 5, with two rows above it for context. A
  // node that is not in the list gives -1, which ends as row 0.
  const place = chosen ? nodes.indexOf(chosen) : 0;
  const fontSize = DefaultTheme.getSize('font-size-medium');
  return (
    <FlatList
      data={nodes}
      initialScrollIndex={Math.max(0, place - 2)}
      initialNumToRender={20}
      getItemLayout={(_, index) => ({ index, length: rowHeight, offset: rowHeight * index })}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => (
        <PressArea
          aria-selected={item === chosen}
          onPress={() => choose(item)}
          style={styles.row}
        >
          <Text
            numberOfLines={1}
            style={[styles.name, { fontSize }, item === chosen && { color: DefaultTheme.themeColor, fontWeight: '600' }]}
          >
            {item.name}
          </Text>
          {item === chosen && <Icon5 type="ii" name="checkmark" size={18} />}
        </PressArea>
      )}
    />
  );
}

const styles = StyleSheet.create({
  tabs: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.lineColor },
  strip: { paddingHorizontal: 16, gap: 20 },
  tab: { minHeight: 44, justifyContent: 'center', borderBottomWidth: 2, borderBottomColor: 'transparent' },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', height: rowHeight, paddingHorizontal: 16, gap: 8 },
  name: { flexShrink: 1, color: '#222' },
});
