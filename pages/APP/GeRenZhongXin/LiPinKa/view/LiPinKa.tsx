import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { Icon5, MbListView, MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { CardPicture } from '#/pages/shared/giftCards/CardPicture';
import { Banner } from '#/pages/shared/layout/Banner';
import { Card } from '#/pages/shared/layout/Card';
import { Entries } from '#/pages/shared/layout/Entries';
import { RecommendedDesigns } from '../dataset/LiPinKa';
import handlers from '../func/LiPinKa';
import { occasions } from '../func/occasions';
import type { Told } from '../func/TaoXuanLiPinKa';

const giving = ['选一张礼品卡和面额', '选择好友，写下祝福', '录一段语音，预览后支付', '好友在“我的礼品卡”中领取'];
const using = [
  { title: '领取礼物', icon: 'gift-outline' },
  { title: '购买成功', icon: 'bag-check-outline' },
  { title: '下单支付使用', icon: 'wallet-outline' },
];

/** 礼品卡: the occasions, recommended designs, and how to give a card. */
export default page({
  handlers,
  datasets: { MbDataSet_AP7cv4lQ: { model: RecommendedDesigns, action: 'autoAction' } },
  pushes: { MbPushData_XtvvvKlB: { page: 'TaoXuanLiPinKa' } },

  render() {
    const { MbDataSet_AP7cv4lQ: designs } = this;
    return (
      <>
        <MbNavigationBar title="礼品卡" />
        <MbScrollView enableRefresh onRefresh={(end) => void designs.refresh().then(end, end)}>
          <Banner
            large
            look="violet"
            title="把心意送给TA"
            note="写一句祝福，录一段声音"
            picture={require('#/app/resource/lpktb.png')}
            style={styles.banner}
          />
          <View style={styles.content}>
            <Card>
              <Entries
                entries={occasions.map(({ tile: title, icon }, pageType) => ({
                  title, icon, onPress: () => this.MbPushData_XtvvvKlB.push<Told>({ pageType }),
                }))}
              />
            </Card>
            <Card title="热门推荐">
              <MbListView
                id="MbListView_nJiVjJPG"
                dataset="MbDataSet_AP7cv4lQ"
                horizontal
                pagination
                item={Design}
                contentContainerStyle={styles.designs}
              />
            </Card>
            <Card title="赠送流程">
              {giving.map((step, index) => (
                <View key={step} style={styles.step}>
                  <Words color="white" strong style={[styles.number, circle(DefaultTheme.grown(24))]}>
                    {index + 1}
                  </Words>
                  <Words style={styles.grow}>{step}</Words>
                </View>
              ))}
              <Words size="medium" strong style={styles.heading}>
                礼品使用
              </Words>
              <View style={styles.uses}>
                {using.map(({ title, icon }) => (
                  <View key={title} style={styles.use}>
                    <Icon5 type="ii" name={icon} size={32} color={accentColor} />
                    <Words size="small" style={styles.centred}>
                      {title}
                    </Words>
                  </View>
                ))}
              </View>
            </Card>
          </View>
        </MbScrollView>
      </>
    );
  },
});

const Design = ({ Fimg, Fname }: RowOf<typeof RecommendedDesigns>) => (
  <View style={styles.design}>
    <CardPicture picture={Fimg} />
    <Words>{Fname}</Words>
  </View>
);

/** Its line is as high as it is wide. */
const circle = (size: number) => ({ width: size, lineHeight: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  // The first card lies over the foot of the banner.
  banner: { minHeight: 276, paddingBottom: 92, borderRadius: 0 },
  content: { gap: 12, marginTop: -80, padding: 12 },
  designs: { minWidth: '100%', minHeight: 132, marginHorizontal: -4 },
  design: { width: 183, gap: 4, padding: 4 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  number: { overflow: 'hidden', textAlign: 'center', backgroundColor: accentColor },
  grow: { flex: 1 },
  heading: { marginTop: 12, marginBottom: 8 },
  uses: { flexDirection: 'row' },
  use: { flex: 1, alignItems: 'center', gap: 4 },
  centred: { textAlign: 'center' },
});
