/*
 * Shows the addresses of a data set as a list in which one can be taken, under a head with buttons
 * to close and to add. The component keeps no choice of its own. A press on a row sends the
 * address to the page as the event takeAddress, and the mark moves when the page passes a new
 * chosen. Adding and editing push other pages.
 */
import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { Icon5, PressArea } from '#/framework/components';
import { MbListView } from '#/framework/components/list/MbListView';
import { HolderContext } from '#/framework/runtime/page/holder';
import { AddressLines } from '#/pages/shared/AddressLines';
import type { Address } from '../../func/Checkout';
import { TickMark } from '../cart/Tick';

/** The member's address book, to choose from. `chosen` is the `FGUID` of the one that is taken. */
export function AddressList({ chosen }: { chosen?: string }) {
  // The exclamation mark only quiets the type check: the list has to be drawn below a provider of
  // HolderContext, as its press handlers use page unchecked.
  const page = useContext(HolderContext)!;
  // The edit button stands beside the radio area and not inside it, so that editing an address
  // does not also choose it. While chosen is undefined, no address that has an FGUID is marked.
  return (
    <>
      <View style={styles.head}>
        <PressArea accessibilityLabel="关闭" onPress={() => page.MbFloatLayout_GbKhUWTw.hide()} style={styles.button}>
          <Icon5 type="antdesign" name="close" size={18} color="#666" />
        </PressArea>
        <Text style={styles.title}>选择收货地址</Text>
        <PressArea onPress={() => page.MbPushData_TS0Bosr1.push()} style={styles.button}>
          <Text style={styles.add}>新增地址</Text>
        </PressArea>
      </View>
      <MbListView
        id="MbListView_checkout"
        dataset="MbDataSet_WPVJAQCq"
        hiddenFootText
        style={styles.list}
        contentContainerStyle={styles.content}
        item={(address: Address) => (
          <View style={styles.row}>
            <PressArea
              accessibilityRole="radio"
              aria-checked={address.FGUID === chosen}
              onPress={() => page.callEventFunc('takeAddress', address)}
              style={styles.address}
            >
              <TickMark isTicked={address.FGUID === chosen} />
              <AddressLines address={address} />
            </PressArea>
            <PressArea
              accessibilityLabel="编辑"
              onPress={() => page.MbPushData_ZwQsTovc.push({ FGUID: address.FGUID })}
              style={styles.edit}
            >
              <Icon5 type="qor" name="icon-bianji" size={20} color="#838A95" />
            </PressArea>
          </View>
        )}
      />
    </>
  );
}

/**
 * Both buttons of the head are 88 wide, whatever they hold, which keeps the title in the middle.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', backgroundColor: 'white' },
  button: { width: 88, height: 48, justifyContent: 'center', paddingHorizontal: 16 },
  title: { color: '#222', fontSize: 16, fontWeight: '600' },
  add: { color: accentColor, fontSize: 14, textAlign: 'right' },
  list: { flex: 1 },
  content: { paddingBottom: 12 },
  row: { flexDirection: 'row', marginHorizontal: 12, marginTop: 12, borderRadius: 12, backgroundColor: 'white' },
  address: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14, paddingLeft: 14 },
  edit: { width: 48, alignItems: 'center', justifyContent: 'center' },
});
