import { StyleSheet, View } from 'react-native';
import { headGround, nightGround, paleGround } from '#/app/colors';
import { MbNavigationBar, MbScrollView, Touchable, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { whenSignedIn } from '#/pages/shared/member/member';
import { open } from '#/pages/shared/server/open';

const ways = [
  {
    title: '加盟开店',
    note: '加入连锁企业，共享品牌与货源',
    push: 'MbPushData_noyaQFE8',
    picture: require('#/app/resource/kdjm.png'),
    ground: headGround,
  },
  {
    title: '自营开店',
    note: '用自己的企业，开自己的店',
    push: 'MbPushData_isfuL32P',
    picture: require('#/app/resource/kdzy.png'),
    ground: nightGround,
  },
];

/** 我要开店: with an enterprise that has shops already, or on one's own. */
export default page({
  pushes: {
    MbPushData_noyaQFE8: open('JiaMengDianPu'),
    MbPushData_isfuL32P: open('WoYaoKaiDianQiYeXinXi'),
  },

  render() {
    return (
      <>
        <MbNavigationBar title="我要开店" />
        <MbScrollView>
          <Card style={styles.card}>
            <View style={styles.badge}>
              <Picture source={require('#/app/resource/kdxz.png')} />
            </View>
            {ways.map(({ title, note, push, picture, ground }) => (
              <Touchable
                key={title}
                accessibilityLabel={title}
                onPress={() => whenSignedIn(this, () => this.push(push))}
                style={[styles.choice, ground]}
              >
                <View style={styles.drawing}>
                  <Picture source={picture} />
                </View>
                <Words size="large" strong color="white">
                  {title}
                </Words>
                <Words size="small" color="white">
                  {note}
                </Words>
              </Touchable>
            ))}
          </Card>
        </MbScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({
  card: { gap: 16, marginHorizontal: 12, marginTop: 62 },
  // Half of it stands above the card.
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
  choice: {
    justifyContent: 'center',
    gap: 4,
    minHeight: 116,
    paddingVertical: 12,
    paddingLeft: 20,
    paddingRight: 108,
    borderRadius: 12,
    overflow: 'hidden',
  },
  drawing: { position: 'absolute', top: 0, right: 0, width: 116, height: 116 },
});
