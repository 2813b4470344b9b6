/*
 * Collects log messages from a device event and lists them, filtered by level. The listener lives
 * as long as the view is mounted, so messages sent before or after that are not kept here.
 * Choosing a level only changes what is drawn: the full list stays in state until it is cleared or
 * the view goes.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { deviceEvents } from '#/framework/core/emitter';
import { IconButton } from '#/framework/debug/IconButton';
import { Words } from '#/framework/runtime/layout/Words';

interface ConsoleMessage {
  /** The message's level: "log", "warn" or "error". */
  type: string;
  message: string;
}

/**
 * Levels without an entry, such as "log" and the filter's own "all", fall back to gray in the
 * badge.
 */
const colours: Record<string, string> = { warn: 'orange', error: 'red' };

/**
 * Adds the event to the emitter's own interface, so the type of its message is known to the
 * listener below. It leaves nothing at run time.
 */
declare module '#/framework/core/emitter' {
  interface Events {
    darez: [ConsoleMessage];
  }
}

/** Shows what arrives as the event "darez": `{ type: 'warn', message: '…' }`. The newest stands at the foot. */
export function LogConsoleView() {
  const [messages, setMessages] = useState<ConsoleMessage[]>([]);
  const [level, setLevel] = useState('all');
  useEffect(() => {
    // The newest goes first because the inverted list draws index 0 at the foot. The effect runs
    // once, so the updater function is needed: a `messages` read here would stay the empty list of
    // the first render.
    const listening = deviceEvents.on('darez', (message) => setMessages((known) => [message, ...known]));
    return () => listening.remove();
  }, []);
  return (
    <View style={styles.view}>
      <View style={styles.levels}>
        {['all', 'log', 'warn', 'error'].map((name) => (
          <PressArea key={name} accessibilityLabel={name} aria-selected={name === level} hitSlop={6} onPress={() => setLevel(name)}>
            <LogLevelBadge level={name} isChosen={name === level} />
          </PressArea>
        ))}
        <IconButton label="清空" name="delete" color="gray" size={16} onPress={() => setMessages([])} />
      </View>
      <FlatList
        inverted
        data={messages.filter(({ type }) => level === 'all' || type === level)}
        keyExtractor={(_message, index) => String(index)}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <LogLevelBadge level={item.type} />
            <Words selectable size={10} style={styles.message}>
              {item.message}
            </Words>
          </View>
        )}
      />
      <Words size={10} color="#aaa" style={styles.note}>
        [注]使用DaRez.log()或者error、warn打印信息
      </Words>
    </View>
  );
}

/**
 * Shows three letters, so "error" becomes "ERR". The border is there but transparent when not
 * chosen, so choosing a level does not shift the row.
 */
const LogLevelBadge = ({ level, isChosen }: { level: string; isChosen?: boolean }) => (
  <View style={[styles.badge, { backgroundColor: colours[level] ?? 'gray' }, isChosen && styles.chosen]}>
    <Words size={8} color="white" numberOfLines={1}>
      {level.slice(0, 3).toUpperCase()}
    </Words>
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1 },
  levels: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 3 },
  badge: { width: 25, alignItems: 'center', marginLeft: 2, borderWidth: 1, borderColor: 'transparent' },
  chosen: { borderColor: 'blue' },
  row: { flexDirection: 'row', alignItems: 'flex-start', margin: 1 },
  message: { flex: 1, marginLeft: 2 },
  note: { textAlign: 'right' },
});
