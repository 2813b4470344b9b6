/*
 * Draws a panel over most of the screen with one row for each listed member of an object: a mark
 * for the kind of its value, then its name. The values themselves are not shown.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { classNameOf } from '#/framework/debug/DebugInspector';
import { KindMark } from '#/framework/debug/DebugView';
import { Words } from '#/framework/runtime/layout/Words';

/**
 * `Object.entries` gives only own enumerable members, so methods and getters of a class are left
 * out. Names that begin with an underscore are dropped as well.
 */
const membersOf = (context: Record<string, unknown>) =>
  Object.entries(context)
    .filter(([title]) => !title.startsWith('_'))
    .map(([title, value]) => ({ title, type: classNameOf(value) }));

/** Lists the members that an object had when the list opened, above the rest of the screen: `<MbDebugRoot context={page} />`. */
export function MbDebugRoot({ context = {} }: { context?: object }) {
  // The initializer runs on the first render only. A later `context`, or members added since, do
  // not show until the panel is mounted anew.
  const [content] = useState(() => membersOf(context as Record<string, unknown>));
  return (
    <View style={styles.panel}>
      <Words color="white" style={styles.header}>
        Header
      </Words>
      <ScrollView>
        {content.map(({ title, type }) => (
          <View key={title} style={styles.row}>
            <KindMark kind={type} color="green" />
            <Words size="small" color="#333">
              {title}
            </Words>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', left: 0, bottom: 0, width: '100%', height: '96%', opacity: 0.9, backgroundColor: 'white' },
  header: { height: 30, lineHeight: 30, paddingHorizontal: 10, backgroundColor: 'purple' },
  row: {
    height: 30, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 10,
    borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#f3f3f3',
  },
});
