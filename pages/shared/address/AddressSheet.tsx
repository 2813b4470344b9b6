/*
 * Shows the address book in a sheet, with a button for a new address above a list of the stored
 * ones. The sheet keeps no choice of its own: a press hands the row to `onChoose`, and the tick
 * moves once the owner passes a new `chosen`. Adding and editing both lead to a form through push
 * nodes that the owner names.
 */
import { StyleSheet, View } from 'react-native';
import { paleGround, quietColor } from '#/app/colors';
import { Icon5, MbFloatLayout, PressArea, TickMark } from '#/framework/components';
import { MbListView } from '#/framework/components/list/MbListView';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { Row } from '#/framework/data/entity';
import { usePage } from '#/framework/runtime/page/holder';
import { AddressLines } from '#/pages/shared/address/AddressLines';

interface AddressSheetProps {
  /**
   * Goes to the float layout. There is no prop or state here for being open.
   */
  id: string;
  /** The member's address book. It follows 'addresses'. */
  dataset: string;
  /** The `FGUID` of the chosen address. */
  chosen?: string | null;
  /**
   * Gets the whole row, not just its `FGUID`. Nothing here closes the sheet afterwards, so that is
   * left to the owner.
   */
  onChoose: (address: any) => void;
  /** The push nodes to the form: for a new address, and for a stored one. They answer with the address that was saved. */
  add: string;
  /**
   * Pushed from the list's row, since it concerns that address, whereas `add` belongs to no row
   * and is pushed from the page.
   */
  edit: string;
}

/** The member's address book, to choose from. */
export function AddressSheet({ id, dataset, chosen, onChoose, add, edit }: AddressSheetProps) {
  const page = usePage();
  // The pen stands beside the pressable address and not inside it, so pressing it does not choose
  // the address as well.
  return (
    <MbFloatLayout
      id={id}
      title="选择收货地址"
      action={{ title: '新增地址', onPress: () => page.push(add) }}
      floatSize="60%"
      style={styles.sheet}
    >
      <MbListView
        dataset={dataset}
        hiddenFootText
        style={styles.list}
        contentContainerStyle={styles.content}
        item={(address: Row, row: MbListViewItem) => (
          <View style={styles.row}>
            <PressArea
              accessibilityRole="radio"
              aria-checked={address.FGUID === chosen}
              onPress={() => onChoose(address)}
              style={styles.address}
            >
              <TickMark isTicked={address.FGUID === chosen} />
              <AddressLines address={address} />
            </PressArea>
            <PressArea accessibilityLabel="编辑" onPress={() => row.push(edit)} style={styles.edit}>
              <Icon5 type="qor" name="icon-bianji" size={20} color={quietColor} />
            </PressArea>
          </View>
        )}
      />
    </MbFloatLayout>
  );
}

/**
 * The address takes the width that the 48 of the pen leave. Its padding lies inside the press
 * area, so a press near the card's edge counts too.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: paleGround },
  list: { flex: 1 },
  content: { paddingBottom: 12 },
  row: { flexDirection: 'row', marginHorizontal: 12, marginTop: 12, borderRadius: 12, backgroundColor: 'white' },
  address: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14, paddingLeft: 14 },
  edit: { width: 48, alignItems: 'center', justifyContent: 'center' },
});
