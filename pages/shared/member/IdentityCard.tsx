/*
 * Draws a titled card whose children stand in columns of equal width, and the sample that can fill
 * such a column. Each direct child gets a column of its own, even an empty one such as null, while
 * a fragment counts as one.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { Icon5, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { Card } from '#/pages/shared/layout/Card';

/** The places for pictures of the member's identity card, side by side. */
export const IdentityCard = ({ listed, children }: { listed?: boolean; children: ReactNode }) => (
  <Card title="身份证照片" aside={<Words quiet>示例照片</Words>} listed={listed}>
    <Words quiet>确认该身份证照片是本人名下最新且有效的</Words>
    <View style={styles.sides}>
      {Children.map(children, (side) => (
        <View style={styles.side}>{side}</View>
      ))}
    </View>
  </Card>
);

/**
 * The keys are also the captions on the screen and the values of `CardSide`, so renaming one
 * changes all three. The bundler needs each path as a literal inside `require`.
 */
const samples = {
  上传人像面: require('#/app/resource/smrzzm.png'),
  上传国徽面: require('#/app/resource/smrzfm.png'),
};
export type CardSide = keyof typeof samples;

/** An example of a picture of that side, where the member's own is still missing. */
export const SampleSide = ({ side }: { side: CardSide }) => (
  <>
    <View style={sideShape}>
      <Picture source={samples[side]} />
      <View style={styles.camera}>
        <Icon5 type="iconfont_pelv" name="icon-xiangji" size={18} color="white" />
      </View>
    </View>
    <Words size="small" quiet style={styles.caption}>
      {side}
    </Words>
  </>
);

/**
 * The height follows from the column's width: 160 wide gives 100 high. Clipping rounds the
 * picture's corners as well.
 */
export const sideShape = { width: '100%', height: 'auto', aspectRatio: 1.6, borderRadius: 8, overflow: 'hidden' } as const;

const styles = StyleSheet.create({
  sides: { flexDirection: 'row', gap: 12, marginTop: 12 },
  side: { flex: 1 },
  camera: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: accentColor,
  },
  caption: { marginTop: 6, textAlign: 'center' },
});
