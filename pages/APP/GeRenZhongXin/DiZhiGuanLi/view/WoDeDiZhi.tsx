import { StyleSheet, View } from 'react-native';
import { Icon5, MbButton, MbNavigationBar, MbText, Touchable } from '#/framework/components';
import { MbListView } from '#/framework/components/list/MbListView';
import { page } from '#/framework/runtime/MbComponent';
import { Ql7s2tT9 } from '../dataset/ShouHuoDiZhi';
import handlers from '../func/WoDeDiZhi';

/** 我的地址 */
export default page({
  handlers,
  look: { pageBackgroundColor: '#f5f5f7' },
  datasets: {
    MbDataSet_w1NsDTEW: { model: Ql7s2tT9, action: 'autoAction' },
  },
  pushes: {
    MbPushData_etd5mnuk: { page: 'XinZengDiZhi' },
    MbPushData_nrhX47qy: {
      page: 'XinZengDiZhi',
      type: 'pushview',
      targetDataSource: 'Mnr3g3ZP0b12377',
      queryCdions: [{ source: 'FGUID', target: 'FGUID' }],
    },
  },

  render: () => (
    <>
      <MbNavigationBar id="MbNavigationBar_qZGuk85u" title="我的地址" />
      <MbListView id="MbListView_phVSZb4Y" dataset="MbDataSet_w1NsDTEW" refreshable item={AddressRow} />
      <View style={styles.foot}>
        <MbButton id="MbButton_adeNUYke" title="新增" type="solid" push="MbPushData_etd5mnuk" style={styles.add} />
      </View>
    </>
  ),
});

const AddressRow = ({ Fdefault }: { Fdefault?: boolean }) => (
  <View style={styles.row}>
    <View style={styles.text}>
      <View style={styles.line}>
        {Fdefault && <MbText id="MbText_nFBZvhrt" value="默认" style={styles.badge} />}
        <MbText id="MbText_N3LTagT9" field="Ftag" style={styles.tag} />
        <MbText id="MbText_ebmeRFVf" field="Fconsignee" numberOfLines={1} style={styles.name} />
        <MbText id="MbText_RBZuE6cA" field="Fphone" style={styles.phone} />
      </View>
      <View style={styles.line}>
        <MbText id="MbText_qYM8Gsbb" field="Fprovince" style={styles.place} />
        <MbText id="MbText_i9YysiF9" field="Fcity" style={styles.place} />
        <MbText id="MbText_mLFhHE5K" field="Fcounty" style={styles.place} />
      </View>
      <MbText id="MbText_HB6Q07wr" field="Faddress" numberOfLines={1} style={styles.place} />
    </View>
    <Touchable id="MbColumn_Sj9ca2x5" accessibilityLabel="编辑" style={styles.edit}>
      <Icon5 type="qor" name="icon-bianji" size={20} color="#838A95" />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 12, marginTop: 12, padding: 16, borderRadius: 12, backgroundColor: 'white' },
  text: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { color: 'white', backgroundColor: '#8D00C4', fontSize: 11, paddingHorizontal: 6, borderRadius: 4, overflow: 'hidden' },
  tag: { color: '#8D00C4', fontSize: 12 },
  name: { flexShrink: 1, color: '#222', fontSize: 16, fontWeight: '600' },
  phone: { color: '#555', fontSize: 14 },
  place: { color: '#666', fontSize: 13 },
  edit: { padding: 12, marginRight: -12 },
  foot: { padding: 12 },
  add: { height: 48, borderRadius: 24 },
});
