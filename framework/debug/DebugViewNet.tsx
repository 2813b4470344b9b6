/*
 * Lists the requests held in `RequestLog.stack`, each with a mark, its address and its status.
 * Pressing one opens the detail screen with that entry as `data`. While the net log is switched
 * off, a notice above the list leads to the settings.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { PressArea } from '#/framework/components/button/PressArea';
import { NetlogKey } from '#/framework/core/developerSwitches';
import { RequestLog } from '#/framework/core/RequestLog';
import type { PanelScreenProps } from '#/framework/debug/DebugPanel';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { storage } from '#/platform/storage';

/** The exchanges with the project server that the log has kept. */
export function DebugViewNet({ parent }: PanelScreenProps) {
  const [isOff, setOff] = useState(false);
  // Reads the switch at each focus, not just at mounting: the settings open on top of this screen,
  // which stays mounted, so coming back must pick up the new value. `useCallback` keeps the effect
  // the same between renders, as a new function would run it again each time. Only a stored
  // 'false' brings up the notice; with nothing stored it stays away.
  useFocusEffect(useCallback(() => void storage.get(NetlogKey).then((stored) => setOff(stored === 'false')), []));
  // The mark goes by `error` alone, so an answer with status 500 but no error still gets the blue
  // check. An entry without a response has no status, and shows 未知.
  return (
    <View style={styles.view}>
      {isOff && (
        <View style={styles.notice}>
          <Words>Please Open Setting，enable Net log</Words>
          <MbButton title="Open Setting" onPress={() => parent.navigate('debugSetting')} />
        </View>
      )}
      <FlatList
        data={RequestLog.stack}
        keyExtractor={(_entry, index) => String(index)}
        renderItem={({ item }) => (
          <PressArea onPress={() => parent.navigate('debugViewNetDetail', { data: item })} style={styles.row}>
            <Icon5
              type="antdesign"
              {...(item.error ? { name: 'closecircle', color: 'red' } : { name: 'checkcircle', color: 'rgba(58,132,246,0.58)' })}
              style={styles.cell}
            />
            <Words size="small" numberOfLines={2} style={{ flex: 1 }}>
              {item.header.url}
            </Words>
            <Words size={10} color="#999" style={styles.cell}>
              {item.response?.status ?? '未知'}
            </Words>
          </PressArea>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  notice: { height: 100, alignItems: 'center', justifyContent: 'center' },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: 'white' },
  cell: { width: 40, textAlign: 'center' },
});
