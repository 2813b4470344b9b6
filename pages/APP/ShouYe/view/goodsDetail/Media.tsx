import { StyleSheet, View } from 'react-native';
import { accentGround } from '#/app/colors';
import { Words } from '#/framework/components';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Gallery } from '#/pages/shared/layout/Gallery';
import type { Goods } from '../../func/ShangPinXiangQing_ZuJian';

const promises = ['Lumeta甄选', '安全放心', '品质保障'];

/** The goods' videos and pictures, as wide as the screen. The picture that a list has shown already is there at once. */
export const Media = ({ goods: { Fvideo, Fimg } = {} }: { goods?: Partial<Goods> }) => (
  <View>
    {Fvideo || Fimg ? (
      <Gallery
        key={`${Fvideo ?? ''} ${Fimg}`}
        id="MbBanner_HOPbPHxr"
        sources={{ Fvideo, Fimg }}
        videoConfig={{ bannerVideo: 'Fvideo', autoPlay: true }}
      />
    ) : (
      <GoodsPicture />
    )}
    <View style={styles.promises}>
      {promises.map((promise) => (
        <Words key={promise} size="small" color="white" style={styles.promise}>
          {promise}
        </Words>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  // The promises stay above the film's bar, however large the letters are.
  promises: { position: 'absolute', bottom: '40%', left: 0, alignItems: 'flex-start', gap: 4, pointerEvents: 'none' },
  promise: {
    ...accentGround,
    paddingLeft: 8,
    paddingRight: 10,
    paddingVertical: 2,
    borderTopRightRadius: 12,
    borderBottomRightRadius: 12,
    overflow: 'hidden',
  },
});
