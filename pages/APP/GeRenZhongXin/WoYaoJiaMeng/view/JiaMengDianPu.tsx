/*
 * Lists enterprises that can be searched, each with a button to join it. The page keeps two
 * datasets: the list shown, and the applications, which stay off screen and are loaded and saved
 * only by join. Pressing the button passes the enterprise's number to join, which reuses the
 * application found for it or adds one, saves it and then opens the page that shows how it stands.
 */
import { StyleSheet, View } from 'react-native';
import { SmallButton } from '#/app/MainButton';
import { MbListView, MbNavigationBar, MbSearchBar, Words, type MbListViewItem } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { open } from '#/pages/shared/server/open';
import { Enterprises, FranchiseApplications } from '../dataset/WoYaoJiaMeng';
import { join } from '../func/JiaMengDianPu';

/** 我要加盟: finds an enterprise, and asks to join it. */
export default page({
  saves: true,
  datasets: {
    MbDataSet_H4VNLS8W: { model: Enterprises, action: 'autoAction' },
    MbDataSet_oTTPf3yE: { model: FranchiseApplications },
  },
  pushes: { MbPushData_ONJT5UdV: open('TiJiaoChengGongJiaRu', { navigationType: 'conclude' }) },

  // One query field serves the name, the credit code and the legal person alike, so the text typed
  // is sent as a single value and not split by field.
  render: () => (
    <>
      <MbNavigationBar title="我要加盟" />
      <View style={styles.search}>
        <Words>企业名称：</Words>
        <MbSearchBar
          id="MbSearchBar_f790HIp2"
          dataset="MbDataSet_H4VNLS8W"
          fields={['userParamQuery']}
          placeholder="企业名称、信用代码、法人"
          style={styles.bar}
        />
      </View>
      <MbListView dataset="MbDataSet_H4VNLS8W" refreshable pagination item={Enterprise} />
    </>
  ),
});

/**
 * The page comes from the list, as this component stands outside the page object. The join
 * function reads the applications dataset and the push from that page by name, so renaming either
 * in the page definition breaks the button.
 */
const Enterprise = (enterprise: RowOf<typeof Enterprises, 'FNUMBER'>, { page }: MbListViewItem) => (
  <Card listed style={styles.enterprise}>
    <View style={styles.text}>
      <Words size="medium" strong>
        {enterprise.Fname}
      </Words>
      <Words size="small" quiet>
        统一社会信用代码：{enterprise.FcreditCode}
      </Words>
      <Words size="small" quiet>
        法人姓名：{enterprise.FlegalPerson}
      </Words>
    </View>
    <SmallButton title="加入" onPress={() => join(page, enterprise.FNUMBER)} />
  </Card>
);

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', marginTop: 12, paddingLeft: 16 },
  bar: { flex: 1, marginLeft: 0, marginVertical: 0 },
  enterprise: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, gap: 4 },
});
