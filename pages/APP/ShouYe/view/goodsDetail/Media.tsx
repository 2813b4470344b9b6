import { StyleSheet, View } from 'react-native';
import { accentColor, accentGround, quietColor } from '#/app/colors';
import { MbBanner, MbImage, Words } from '#/framework/components';
import type { Goods } from '../../func/ShangPinXiangQing_ZuJian';

const promises = ['Lumeta甄选', '安全放心', '品质保障'];

/** The goods' videos and pictures, as wide as the screen. The picture that a list has shown already is there at once. */
export const Media = ({ goods: { Fvideo, Fimg } = {} }: { goods?: Partial<Goods> }) => (
  <View>
    {Fvideo || Fimg ? (
      <MbBanner
        key={`${Fvideo ?? ''} ${Fimg}`}
        id="MbBanner_HOPbPHxr"
        sources={{ Fvideo, Fimg }}
        bannerImage="Fimg"
        videoConfig={{ bannerVideo: 'Fvideo', autoPlay: true }}
        showImageViewer
        indicatorSize={8}
        activeColor={accentColor}
        normalColor="white"
        indicatorStyle={styles.dot}
        style={styles.media}
      />
    ) : (
      <MbImage style={styles.none} />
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
  none: { width: '100%', aspectRatio: 4 / 3 },
  media: { height: 'auto', aspectRatio: 4 / 3 },
  dot: { boxShadow: `0 0 3px ${quietColor}` },
  // Above the film's bar, however large the letters are.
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
