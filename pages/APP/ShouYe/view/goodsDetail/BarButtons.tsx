/*
 * Makes the small buttons of the bottom bar, and the favourite star as one of them. The star draws
 * what `useConfirmed` says is shown, not the row itself; a press asks for the opposite, provided
 * that the member is signed in, and `changeFavourite` carries the wish out.
 */
import { StyleSheet } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { MbButton } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { changeFavourite } from '#/pages/shared/marks/changeMark';
import { whenSignedIn } from '#/pages/shared/member/member';
import { useConfirmed } from '#/pages/shared/server/useConfirmed';
import type { Goods } from '../../func/ShangPinXiangQing_ZuJian';

/** "收藏": the star fills at once, and empties again when the server refuses. */
export function Favourite({ goods }: { goods: Goods }) {
  const page = usePage();
  const { Fid, FshopId, Fid_S3 } = goods;
  // The row gives the first state: an id in Fid_S3 means that the goods are a favourite already.
  const mark = useConfirmed(!!Fid_S3, (isFavourite) => changeFavourite({ Fid, FshopId }, isFavourite), goods);
  return (
    <BarButton
      title="收藏"
      accessibilityLabel={mark.shown ? '取消收藏' : '收藏'}
      icon={mark.shown ? 'icon-shoucangxuanzhong' : 'icon-shoucang'}
      color={mark.shown ? accentColor : quietColor}
      onPress={() => whenSignedIn(page, () => mark.set(!mark.shown))}
    />
  );
}

/**
 * A button may have an id, an `onPress`, or neither, like the star that waits for its goods.
 */
interface BarButtonProps {
  id?: string;
  title: string;
  accessibilityLabel?: string;
  icon: string;
  /**
   * Colours icon and title alike; the accent colour if left out.
   */
  color?: string;
  onPress?: () => void;
}

/** A small button of the bottom bar: its icon above its title. */
export const BarButton = ({ icon: name, color = accentColor, ...rest }: BarButtonProps) => (
  <MbButton
    {...rest}
    type="custom"
    interval={500}
    icon={{ type: 'iconfont_dreva', name, size: 22, color }}
    iconLocation="iconUp"
    space={2}
    titleSize={11}
    titleStyle={{ color }}
    style={styles.button}
  />
);

const styles = StyleSheet.create({
  button: { minWidth: 48, minHeight: 48, paddingHorizontal: 2 },
});
