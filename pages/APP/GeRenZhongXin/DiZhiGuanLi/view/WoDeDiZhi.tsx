/*
 * Lists the member's addresses and leads to the form for a new or an existing one. A tap on a row
 * matters only if an unpaid order opened the page: the handlers then hand the row back and leave.
 * The list follows 'addresses', the name the form reports after saving or deleting.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Icon5, MbNavigationBar, Touchable } from '#/framework/components';
import { MbListView } from '#/framework/components/list/MbListView';
import type { Row } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { AddressLines } from '#/pages/shared/address/AddressLines';
import { Foot } from '#/pages/shared/layout/Foot';
import { MyAddresses } from '../dataset/ShouHuoDiZhi';
import { AddressBook } from '../dataset/XinZengShouHuoDiZhi';
import handlers, { type Addresses } from '../func/WoDeDiZhi';

/** 我的地址 */
export default page<Addresses>({
  handlers,
  datasets: {
    MbDataSet_w1NsDTEW: { model: MyAddresses, action: 'autoAction', follows: 'addresses' },
  },
  pushes: {
    MbPushData_etd5mnuk: { page: 'XinZengDiZhi' },
    MbPushData_nrhX47qy: { page: 'XinZengDiZhi', shows: [AddressBook, { FGUID: 'FGUID' }] },
  },

  // The ends of the ids tie parts to handlers: MbListView_phVSZb4Y belongs to onPress_phVSZb4Y.
  // Changing one without the other would break the tap.
  render: () => (
    <>
      <MbNavigationBar id="MbNavigationBar_qZGuk85u" title="我的地址" />
      <MbListView id="MbListView_phVSZb4Y" dataset="MbDataSet_w1NsDTEW" refreshable pagination item={AddressRow} />
      <Foot>
        <MainButton id="MbButton_adeNUYke" title="新增" push="MbPushData_etd5mnuk" />
      </Foot>
    </>
  ),
});

/**
 * The id of the pen ends like onPress_Sj9ca2x5, which opens the form with this row's FGUID; the
 * row itself has the list's handler.
 */
const AddressRow = (address: Row) => (
  <View style={styles.row}>
    <AddressLines address={address} />
    <Touchable id="MbColumn_Sj9ca2x5" accessibilityLabel="编辑" style={styles.edit}>
      <Icon5 type="qor" name="icon-bianji" size={20} color={quietColor} />
    </Touchable>
  </View>
);

/**
 * The padding makes the 20 wide icon a target of 44 by 44. The negative margin takes the padding
 * back on the right, so the icon still ends 16 from the card's edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 12,
    marginTop: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: 'white',
  },
  edit: { padding: 12, marginRight: -12 },
});
