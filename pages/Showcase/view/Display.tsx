/*
 * Draws one scrolling page out of three data sets and a few constants that stand at the end of the
 * code. Outside a list there is no row to take a value from, so each bound control names its data
 * set as well as its field. The photo, the name, the subtitle and the price all name
 * MbDataSet_products, which makes them change together when its current record changes. The banner
 * and the timeline are bound to data sets of their own and do not depend on that record.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, accentGround, confirmColor, priceColor, textColor } from '#/app/colors';
import {
  MbAvatar,
  MbBadge,
  MbBanner,
  MbButton,
  MbCollapse,
  MbCountDown,
  MbDivider,
  MbFlexibleText,
  MbIcon,
  MbImage,
  MbImageBackground,
  MbNavigationBar,
  MbScrollView,
  MbText,
  MbTimeline,
} from '#/framework/components';
import { MbQRCode } from '#/framework/media/MbQRCode';
import { page } from '#/framework/runtime/page/MbComponent';
import { Banners } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng';
import { MallGoods } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { GoodsReviews } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing_PingLun';
import handlers from '../func/Display';
import { Group, Line } from './parts/Group';

/** 展示: controls that show the current record of a data set, or all of its rows. */
export default page({
  handlers,
  datasets: {
    MbDataSet_pictures: { model: Banners, action: 'autoAction' },
    MbDataSet_products: { model: MallGoods, action: 'autoAction' },
    MbDataSet_feedback: { model: GoodsReviews, action: 'autoAction', pageSize: 3 },
  },

  // The names inYuan, story and styles are constants declared further down. They can be used here
  // because render is a function that runs after the whole module has been evaluated; read
  // directly in the object given to page, they would throw. The paths in require have to stay
  // literal strings, since the bundler resolves them while it builds and can't follow a variable.
  render: () => (
    <>
      <MbNavigationBar id="MbNavigationBar_titleBar" title="展示" />
      <MbScrollView>
        <MbBanner
          id="MbBanner_pictures"
          dataset="MbDataSet_pictures"
          bannerImage="Fimg"
          bannerHeight={200}
          playInterval={5000}
          showImageViewer
        />
        <Group title="当前记录">
          <View style={styles.goods}>
            <MbImage id="MbImage_thePhoto" dataset="MbDataSet_products" field="Fimg" tapViewer style={styles.photo} />
            <View style={styles.words}>
              <MbText id="MbText_itsNames" dataset="MbDataSet_products" field="Fname" size="medium" strong />
              <MbText
                id="MbText_subtitle"
                dataset="MbDataSet_products"
                field="FsubName"
                size="small"
                quiet
                style={styles.note}
              />
              <MbText
                id="MbText_thePrice"
                dataset="MbDataSet_products"
                field="Fmoney"
                exps={inYuan}
                size="large"
                color={priceColor}
              />
            </View>
          </View>
          <MbDivider type="dashed" />
          <Line>
            <MbButton id="MbButton_nextItem" title="下一件" type="outline" />
          </Line>
        </Group>
        <Group title="文字与图标">
          <MbFlexibleText numberOfLines={2} value={story} textStyle={styles.story} />
          <Line>
            <MbAvatar title="康" size="medium" rounded />
            <MbAvatar size="medium" rounded />
            <MbIcon type="ii" name="leaf-outline" size={28} />
            <MbBadge value={8} />
            <MbBadge value="99+" status="primary" />
          </Line>
        </Group>
        <Group title="倒计时">
          <MbImageBackground source={require('#/app/resource/dltbbj.png')} resizeMode="cover" style={styles.offer}>
            <MbCountDown id="MbCountDown_ticktack" time={300} textStyle={styles.clock} />
          </MbImageBackground>
        </Group>
        <Group title="时间轴">
          <MbTimeline
            id="MbTimeline_feedback"
            dataset="MbDataSet_feedback"
            titleField="SQ_FTIME"
            descriptionField="Fcontent"
          />
        </Group>
        <View style={styles.folding}>
          <MbCollapse id="MbCollapse_codeCard" title="二维码" style={styles.code}>
            <MbQRCode
              id="MbQRCode_linkCode"
              value="https://example.com/"
              size={200}
              logo={require('#/app/resource/logo.png')}
              enableLinearGradient
              linearGradient={[accentColor, confirmColor]}
            />
          </MbCollapse>
        </View>
      </MbScrollView>
    </>
  ),
});

/**
 * The && hands back a missing amount as it is, so that toFixed isn't called on undefined while
 * there is no record. An amount has to be a number, not a string of digits, because strings have
 * no toFixed: 12.5 becomes ￥12.50.
 */
const inYuan = (money?: number) => money && `￥${money.toFixed(2)}`;

/**
 * Long enough to need folding: 67 full-width characters at 14 points make about 940 points, while
 * two lines on a screen 390 points wide hold 780 at the most. A much shorter text would fit the
 * two lines and show nothing of what the control does.
 */
const story =
  '春茶采自海拔八百米的山场，清明前后只采一芽一叶。摊青、杀青、揉捻、干燥都由老师傅手工完成，一斤干茶要四万多个芽头，所以每年只有这么多。';

/**
 * In the goods row, words takes the width that the photo and the gap leave, so a long name wraps
 * instead of running out of the card. Within that column note takes the spare height, which keeps
 * the price at the bottom beside the 96 point photo. The spread of accentGround comes last in
 * offer, so a key that it shares with those before it wins.
 */
const styles = StyleSheet.create({
  goods: { flexDirection: 'row', gap: 12 },
  photo: { width: 96, height: 96, borderRadius: 8 },
  words: { flex: 1, gap: 4 },
  note: { flex: 1 },
  story: { color: textColor, fontSize: 14, lineHeight: 21 },
  offer: { height: 96, borderRadius: 8, alignItems: 'center', justifyContent: 'center', ...accentGround },
  clock: { color: 'white', fontSize: 32, fontWeight: '600' },
  folding: { margin: 12, borderRadius: 12, backgroundColor: 'white' },
  code: { alignItems: 'center', paddingBottom: 12 },
});
