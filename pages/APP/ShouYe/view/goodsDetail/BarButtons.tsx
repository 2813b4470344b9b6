import { StyleSheet } from 'react-native';
import { MbButton } from '#/framework/components';
import { Control } from '#/framework/runtime/Control';
import type { Goods } from '#/pages/shared/changeCart';
import { changeFavourite } from '#/pages/shared/changeFavourite';
import { accentColor } from '#/pages/shared/colors';
import { Confirmed } from '#/pages/shared/Confirmed';

/** "收藏": the star fills at once, and empties again when the server refuses. */
export class Favourite extends Control<Goods & { isFavourite: boolean }> {
  private mark = new Confirmed(
    this.props.isFavourite,
    (isFavourite) => changeFavourite(this.props, isFavourite),
    () => this.forceUpdate(),
  );

  componentDidUpdate({ isFavourite }: { isFavourite: boolean }) {
    if (isFavourite === this.props.isFavourite) return;
    this.mark.confirm(this.props.isFavourite);
    this.forceUpdate();
  }

  render() {
    const { shown } = this.mark;
    return (
      <BarButton
        title="收藏"
        icon={shown ? 'icon-shoucangxuanzhong' : 'icon-shoucang'}
        color={shown ? accentColor : '#8a8a94'}
        onPress={() => this.mark.set(!shown)}
      />
    );
  }
}

interface BarButtonProps {
  id?: string;
  title: string;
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
    titleStyle={[styles.title, { color }]}
    style={styles.button}
  />
);

const styles = StyleSheet.create({
  button: { width: 48, height: 48 },
  title: { fontSize: 11 },
});
