import { StyleSheet } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { MbButton } from '#/framework/components';
import { Control } from '#/framework/runtime/page/Control';
import { changeFavourite } from '#/pages/shared/marks/changeMark';
import { Confirmed } from '#/pages/shared/server/Confirmed';
import type { Goods } from '../../func/ShangPinXiangQing_ZuJian';

/** "收藏": the star fills at once, and empties again when the server refuses. */
export class Favourite extends Control<{ goods: Goods }> {
  private mark = new Confirmed(
    !!this.props.goods.Fid_S3,
    (isFavourite) => {
      const { Fid, FshopId } = this.props.goods;
      return changeFavourite({ Fid, FshopId }, isFavourite);
    },
    () => this.forceUpdate(),
  );

  componentDidUpdate({ goods }: { goods: Goods }) {
    if (goods === this.props.goods) return;
    this.mark.confirm(!!this.props.goods.Fid_S3);
    this.forceUpdate();
  }

  render() {
    const { shown } = this.mark;
    return (
      <BarButton
        title="收藏"
        accessibilityLabel={shown ? '取消收藏' : '收藏'}
        icon={shown ? 'icon-shoucangxuanzhong' : 'icon-shoucang'}
        color={shown ? accentColor : quietColor}
        onPress={() => this.mark.set(!shown)}
      />
    );
  }
}

interface BarButtonProps {
  id?: string;
  title: string;
  accessibilityLabel?: string;
  icon: string;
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
