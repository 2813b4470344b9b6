/*
 * Draws the feed that the handlers fill, within the frame of the whole-screen page. It picks
 * between the posts and a failure from the page's state, and its two buttons call `open` and
 * `goOn` again.
 */
import { StyleSheet, View } from 'react-native';
import { SmallButton } from '#/app/MainButton';
import { t } from '#/framework/core/i18n';
import { Failure } from '#/framework/runtime/layout/Failure';
import { usePage } from '#/framework/runtime/page/holder';
import { goOn, open, type FeedPage } from '../../func/feed';
import { Posts } from './Posts';
import { PostScreen } from './PostScreen';

/** Posts over the whole screen, one a swipe. */
export function Feed() {
  const page = usePage<FeedPage>();
  // `standing` is undefined during the wait, then 'here' or 'failed'. `isCut` is apart from it, so
  // posts that have loaded stay in view when the next ones fail.
  const { standing, isCut } = page.state;
  return (
    <PostScreen dataset="MbDataSet_Au7SgCqn" leave={() => page.goBack()} isAwaited={!standing}>
      {standing === 'here' ? (
        <Posts id="MbListView_cHANM1Ht" dataset="MbDataSet_Au7SgCqn" refreshable />
      ) : (
        <Failure retry={() => open(page)} />
      )}
      {isCut && (
        <View style={styles.cut}>
          <SmallButton title={t('Page_dataQueryError')} onPress={() => goOn(page)} />
        </View>
      )}
    </PostScreen>
  );
}

/**
 * With `box-none`, touches beside the button still reach the posts beneath this strip.
 */
const styles = StyleSheet.create({
  cut: { position: 'absolute', left: 0, right: 0, bottom: 4, alignItems: 'center', pointerEvents: 'box-none' },
});
