/*
 * Shows a row for each of two developer switches, reading their state from storage and passing
 * changes on to `turnSwitch`. The row for the net log also has a button that leads to the logged
 * requests.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { MbSwitch } from '#/framework/components/choice/MbSwitch';
import { DebuglineKey, NetlogKey, turnSwitch, type DeveloperSwitch } from '#/framework/core/developerSwitches';
import type { PanelScreenProps } from '#/framework/debug/DebugPanel';
import { Words } from '#/framework/runtime/layout/Words';
import { storage } from '#/platform/storage';

export const DebugSetting = ({ parent }: PanelScreenProps) => (
  <View style={styles.view}>
    <Setting title="DebugLine" name={DebuglineKey} />
    <Setting title="Net Log" name={NetlogKey}>
      <MbButton title="detail" onPress={() => parent.navigate('debugViewNet')} />
    </Setting>
  </View>
);

function Setting({ title, name, children }: { title: string; name: DeveloperSwitch; children?: ReactNode }) {
  const [isOn, setOn] = useState(false);
  // Read once, after the first render, so the switch stands at off until the answer comes. Only
  // the stored text 'true' turns it on; a value that was never stored leaves it off.
  useEffect(() => void storage.get(name).then((stored) => setOn(stored === 'true')), []);
  const change = (value: boolean) => {
    setOn(value);
    // The switch has already moved by now. The outcome goes back to MbSwitch, which made the call.
    return turnSwitch(name, value);
  };
  return (
    <View style={styles.row}>
      <Words style={styles.title}>{title}</Words>
      {children}
      <MbSwitch accessibilityLabel={title} value={isOn} onValueChange={change} />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, paddingHorizontal: 10, backgroundColor: 'white' },
  row: { height: 50, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
});
