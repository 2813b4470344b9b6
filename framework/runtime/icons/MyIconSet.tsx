/*
 * Draws icons as SVG from the paths in `drawnIcons`. The name picks the drawing, and a given
 * colour replaces each path's fill except the exact text `#FFFFFF`; without a colour the paths
 * keep their own. The components at the end are the same drawing with the name already filled in.
 */
import { memo } from 'react';
import Svg, { Path, type SvgProps } from 'react-native-svg';
import { drawnIcons } from '#/framework/core/drawnIcons';

interface DrawnIcon extends SvgProps {
  name: string;
  size?: number;
  color?: string;
}

/** One colour paints the whole icon, except what is white on purpose. */
const getIconColor = (color: string | undefined, fill: string) => (fill === '#FFFFFF' ? fill : color || fill);

/** The icons that have colours of their own. */
export const MyIconSet = memo(({ name, size = 18, color, ...rest }: DrawnIcon) => {
  // An unknown name draws nothing and raises no error.
  const drawing = drawnIcons[name];
  return drawing ? (
    <Svg viewBox={drawing.viewBox} width={size} height={size} {...rest}>
      {drawing.paths.map(({ d, fill }) => (
        <Path key={d} d={d} fillRule="evenodd" fill={getIconColor(color, fill)} />
      ))}
    </Svg>
  ) : null;
});

const drawn = (name: string) => (icon: Omit<DrawnIcon, 'name'>) => <MyIconSet name={name} {...icon} />;

/**
 * The names are plain strings that must match keys of `drawnIcons`; the compiler does not notice a
 * misspelt one.
 */
export const IconYue5 = drawn('icon-yue5');
export const IconShanchu = drawn('icon-shanchu');
export const IconZhifubao = drawn('icon-zhifubao');
export const IconZhifuWeixinzhifu = drawn('icon-zhifu-weixinzhifu');
export const IconShoucang = drawn('icon-shoucang');
export const IconAKefukefuzhongxin = drawn('icon-a-kefukefuzhongxin');
export const IconShouqi = drawn('icon-shouqi');
export const IconJiagouwulan = drawn('icon-jiagouwulan');
export const IconLiebiao = drawn('icon-liebiao');
export const IconGouwuche = drawn('icon-gouwuche');
export const IconJian = drawn('icon-jian');
export const IconJia = drawn('icon-jia');
