/*
 * Renders the same 5,000 made-up members in one of two lists, chosen by the query string of the
 * address. The app's list gets them as a data set with an entity model, and its texts find their
 * values by field name; the bare one hands them straight to a FlatList. Both use the same row
 * style, which keeps the layout around the texts alike.
 */
import { createRoot } from 'react-dom/client';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { MbListView, MbText } from '#/framework/components';
import { entity, text } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';

/** 5,000 members: in the app's list or, with "?toolkit", in a bare one. */
const members = Array.from({ length: 5000 }, (_, index) => ({
  Fid: String(index),
  Fname: `会员 ${index}`,
  Fphone: `138${String(index).padStart(8, '0')}`,
  Faddress: index % 3 ? '科技园路 1 号' : '科技园路 1 号北区三栋二单元十二楼 1203 室，靠近地铁站出口，请走东门',
}));

/**
 * The keys must match those of the members and the field names in AppList's row.
 */
const fields = { Fid: text('编号'), Fname: text('姓名'), Fphone: text('手机号'), Faddress: text('地址', 200) };
const model = entity('APP/Bench/Members', 'Members1', 'Biz', { id: 'Members1', primary: ['Fid'], fields });

const AppList = page({
  datasets: { MbDataSet_members1: { model, data: members } },
  render: () => (
    <MbListView
      id="MbListView_members1"
      dataset="MbDataSet_members1"
      item={() => (
        <View style={styles.row}>
          <MbText field="Fname" size="medium" color="#222" />
          <MbText field="Fphone" size="small" quiet />
          <MbText field="Faddress" size="small" quiet />
        </View>
      )}
    />
  ),
});

const BareList = () => (
  <FlatList
    data={members}
    keyExtractor={({ Fid }) => Fid}
    renderItem={({ item: { Fname, Fphone, Faddress } }) => (
      <View style={styles.row}>
        <Text style={styles.name}>{Fname}</Text>
        <Text style={styles.text}>{Fphone}</Text>
        <Text style={styles.text}>{Faddress}</Text>
      </View>
    )}
  />
);

/**
 * Only row serves both lists: name and text style the bare one, while AppList leaves that to the
 * props of MbText.
 */
const styles = StyleSheet.create({
  row: { gap: 6, marginTop: 12, marginHorizontal: 12, padding: 16, borderRadius: 12, backgroundColor: 'white' },
  name: { color: '#222', fontSize: 16, lineHeight: 23 },
  text: { color: '#666', fontSize: 12, lineHeight: 17 },
});

/**
 * Any query other than exactly "?toolkit", an empty one included, gives the app's list.
 */
const List = location.search === '?toolkit' ? BareList : AppList;
createRoot(document.querySelector('main')!).render(
  <SafeAreaProvider>
    <List />
  </SafeAreaProvider>,
);
