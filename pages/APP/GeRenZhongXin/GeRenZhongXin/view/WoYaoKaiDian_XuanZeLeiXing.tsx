/*
 * Offers two ways of opening a shop as banners on one card, each leading to its own page. The
 * entries in ways carry the id of their push node, and render turns them into banners. A press
 * goes through whenSignedIn first, which receives the push as a callback.
 */
import { StyleSheet, View } from 'react-native';
import { headGround, paleGround } from '#/app/colors';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { page } from '#/framework/runtime/page/MbComponent';
import { Banner } from '#/pages/shared/layout/Banner';
import { Card } from '#/pages/shared/layout/Card';
import { whenSignedIn } from '#/pages/shared/member/member';
import { open } from '#/pages/shared/server/open';

/**
 * Each push has to be a key of pushes below. With as const these ids keep their literal types
 * instead of widening to string.
 */
const ways = [
  {
    title: '加盟开店',
    note: '加入连锁企业，共享品牌与货源',
    push: 'MbPushData_noyaQFE8',
    picture: require('#/app/resource/kdjm.png'),
    look: 'violet',
  },
  {
    title: '自营开店',
    note: '用自己的企业，开自己的店',
    push: 'MbPushData_isfuL32P',
    picture: require('#/app/resource/kdzy.png'),
    look: 'night',
  },
] as const;

/** 我要开店: with an enterprise that has shops already, or on one's own. */
export default page({
  pushes: {
    MbPushData_noyaQFE8: open('JiaMengDianPu'),
    MbPushData_isfuL32P: open('WoYaoKaiDianQiYeXinXi'),
  },

  // A method and not an arrow function, since the press handlers need the page as this. push is
  // taken out of the entry for the key and the press; the rest is spread into Banner.
  render() {
    return (
      <>
        <MbNavigationBar title="我要开店" />
        <MbScrollView>
          <Card style={styles.card}>
            <View style={styles.badge}>
              <Picture source={require('#/app/resource/kdxz.png')} />
            </View>
            {ways.map(({ push, ...way }) => (
              <Banner key={push} {...way} onPress={() => whenSignedIn(this, () => this.push(push))} />
            ))}
          </Card>
        </MbScrollView>
      </>
    );
  },
});

/**
 * The card's top margin of 62 leaves room for the badge, which is pulled up by 66, so change the
 * two together. A radius of 49 on a side of 98 makes the badge a circle, and overflow clips the
 * picture to it.
 */
const styles = StyleSheet.create({
  card: { gap: 16, marginHorizontal: 12, marginTop: 62 },
  // The upper half of the badge stands above the card.
  badge: {
    ...headGround,
    alignSelf: 'center',
    width: 98,
    height: 98,
    marginTop: -66,
    borderWidth: 4,
    borderColor: paleGround,
    borderRadius: 49,
    overflow: 'hidden',
  },
});
