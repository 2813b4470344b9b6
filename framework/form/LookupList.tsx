import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { PressArea } from '#/framework/components/button/PressArea';
import { MbTextInput } from '#/framework/components/input/MbTextInput';
import type { OnFetch } from '#/framework/components/list/Fetching';
import { MbListView } from '#/framework/components/list/MbListView';
import { MbSectionList } from '#/framework/components/list/MbSectionList';
import type { TreeFields } from '#/framework/components/list/sections';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import type { Row } from '#/framework/data/entity';
import { pageLength, wholeLength, type LookupManager } from '#/framework/form/LookupManager';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Colors } from '#/framework/runtime/navigation/cm';

export interface LookupChoice {
  manager: LookupManager;
  /** Brings the rows into the data set, and answers whether it has. */
  choose: (rows: Row[]) => Promise<boolean>;
  /** What the field reads at present. */
  value?: string;
}

/** Keeps what is chosen on the list until the member has finished. `leave` runs once. */
export function useChoice({ manager, choose }: LookupChoice, leave: () => void) {
  const [chosen, setChosen] = useState(() => manager.present);
  const isFinishing = useRef(false);
  const isGone = useRef(false);
  useEffect(() => () => void (isGone.current = true), []);
  const finish = async (rows: Row[]) => {
    if (isFinishing.current) return;
    isFinishing.current = true;
    // A failed request has been reported.
    const isDone = await choose(rows).catch(() => false);
    if (!isDone) isFinishing.current = false;
    // If the member has gone back meanwhile, the list is closed already.
    else if (!isGone.current) leave();
  };
  const { multiSelect, addRecord } = manager.lookup;
  const toggle = (row: Row) =>
    setChosen((chosen) => {
      const others = chosen.filter((other) => manager.keyOf(other) !== manager.keyOf(row));
      return others.length < chosen.length ? others : [...chosen, row];
    });
  return {
    chosen,
    press: multiSelect ? toggle : (row: Row) => void finish([row]),
    // Where rows become records, choosing none changes nothing. Elsewhere it empties the field.
    confirm: multiSelect ? () => (addRecord && !chosen.length ? leave() : void finish(chosen)) : undefined,
  };
}

interface LookupListProps extends Pick<LookupChoice, 'manager' | 'value'> {
  chosen: Row[];
  press: (row: Row) => void;
}

/** The rows that a field offers. */
export function LookupList({ manager, value, chosen, press }: LookupListProps) {
  const { lookup, label } = manager;
  const list = useRef<MbListView>(null);
  const input = useRef<MbTextInput>(null);
  const searched = useRef('');
  const fontSize = DefaultTheme.getSize('font-size-medium');
  const keys = chosen.map((row) => manager.keyOf(row));

  const fetch: OnFetch = (page, startFetch, abortFetch) => {
    // A tree is loaded as a whole: with one page alone, parts of it would be missing.
    const size = lookup.tree ? wholeLength : pageLength;
    manager.query(searched.current, page, size).then((rows) => startFetch(rows, size), abortFetch);
  };
  /** Not the end of editing: a tap on a row ends it, too, and must find the rows where they are. */
  const search = () => {
    searched.current = input.current!.getValue();
    // What is found begins at the top, however far the member had scrolled.
    list.current?.scrollToOffset(0, false);
    void list.current?.onRefresh();
  };

  const List: typeof MbListView<{ tree?: TreeFields }> = lookup.tree ? MbSectionList : MbListView;
  return (
    <>
      {lookup.searchFields && (
        <View style={styles.search}>
          <MbTextInput
            ref={input}
            icon={{ type: 'ii', name: 'search', size: 18 }}
            placeholder={lookup.searchFields.map((field) => field.label).filter(Boolean).join('/')}
            returnKeyType="search"
            onConfirm={search}
            style={styles.input}
          />
          <MbButton type="clear" title={t('common_look')} onPress={search} />
        </View>
      )}
      <List
        ref={list}
        tree={lookup.tree}
        firstLoader
        pagination
        refreshable
        hiddenFootText
        onFetch={fetch}
        // With several choices each row takes its own presses, which may follow each other quickly.
        onPress={lookup.multiSelect ? undefined : (record: { data: Row }) => press(record.data)}
        item={(row: Row) => {
          const isChosen = lookup.multiSelect ? keys.includes(manager.keyOf(row)) : String(row[label]) === value;
          const content = (
            <>
              <View style={styles.words}>
                {(lookup.columns ?? [{ name: label }]).map((column: { name: string; label?: string }) => (
                  <Text key={column.name} style={[styles.name, { fontSize }]}>
                    {!!column.label && <Text style={styles.label}>{column.label}: </Text>}
                    {row[column.name]}
                  </Text>
                ))}
              </View>
              {isChosen && <Icon5 type="ii" name="checkmark" size={18} />}
            </>
          );
          if (!lookup.multiSelect) return <View style={styles.row}>{content}</View>;
          return (
            <PressArea accessibilityRole="checkbox" aria-checked={isChosen} onPress={() => press(row)} style={styles.row}>
              {content}
            </PressArea>
          );
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', marginLeft: 16, marginVertical: 8 },
  input: { flex: 1, borderRadius: 22, backgroundColor: Colors.backgroundColor },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    gap: 8,
    marginHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.lineColor,
  },
  words: { flex: 1, gap: 6 },
  name: { color: '#222' },
  label: { color: '#666' },
});
