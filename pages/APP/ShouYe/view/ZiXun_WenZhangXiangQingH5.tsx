/*
 * Outside the app this page is an ordinary web page, so it takes all it needs from its address.
 * The `id` parameter becomes the filter on FNUMBER, the dataset loads by that filter, and
 * `OwnRecord` hands the row to `Article`, which draws it. The bar with the way into the app is
 * left out when the page runs inside the app.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentGround, vipColor } from '#/app/colors';
import { MbScrollView, Touchable, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { StringFunc } from '#/framework/core/values/StringFunc';
import { page } from '#/framework/runtime/page/MbComponent';
import { isInApp } from '#/pages/shared/invitations/getApp';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { Articles } from '../dataset/TouTiao';
import handlers from '../func/ZiXun_WenZhangXiangQingH5';
import { Article } from './articles/Article';

/** The page that a link to an article opens, mostly outside the app. The link has the article's number. */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white', statusBarStyle: 'light-content' },
  datasets: {
    MbDataSet_L3MTGtf0: {
      model: Articles,
      action: 'autoAction',
      where: { FNUMBER: () => StringFunc.getUrlValue('id') },
    },
  },

  // The bar stands outside the scroll view and so stays in place while the article moves.
  // `OwnRecord` names its dataset by a string, which has to be the same as the key under
  // `datasets`.
  render: () => (
    <>
      {!isInApp && <AppBar />}
      <MbScrollView>
        <OwnRecord dataset="MbDataSet_L3MTGtf0" missing="这篇文章已经不在了">
          {(article) => <Article article={article} />}
        </OwnRecord>
      </MbScrollView>
    </>
  ),
});

/** The app's name, and the way into it. */
function AppBar() {
  // As padding, the inset lets the bar's colour reach the top of the screen, while logo and words
  // begin below it.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <View style={styles.logo}>
        <Picture source={require('#/app/resource/small_logo.png')} />
      </View>
      <Words size="medium" color="white" strong style={styles.name}>
        Anvor之家
      </Words>
      <Touchable id="MbGridRow_QLsKTfaA" style={[styles.open, accentGround]}>
        <Words size="medium" color="white">
          打开APP
        </Words>
      </Touchable>
    </View>
  );
}

/**
 * `flex: 1` gives the name the free room, which pushes the button to the right edge.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, backgroundColor: vipColor },
  logo: { width: 30, height: 30 },
  name: { flex: 1 },
  open: { alignItems: 'center', justifyContent: 'center', minWidth: '30%', minHeight: 50, paddingHorizontal: 12 },
});
