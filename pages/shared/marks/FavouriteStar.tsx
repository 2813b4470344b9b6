import { StyleSheet } from 'react-native';
import { accentColor } from '#/app/colors';
import { Touchable } from '#/framework/components/button/Touchable';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { Control } from '#/framework/runtime/page/Control';
import { changeFavourite, type Favourite } from '#/pages/shared/marks/changeMark';
import { whenSignedIn } from '#/pages/shared/member/member';
import { Confirmed } from '#/pages/shared/server/Confirmed';

interface FavouriteStarProps extends Favourite {
  isFavourite?: boolean;
  /** After each change that the server has confirmed. */
  onConfirmed?: (isFavourite: boolean) => void;
}

/** A star that puts something among the member's favourites, and is filled while it is there. */
export class FavouriteStar extends Control<FavouriteStarProps> {
  private mark = new Confirmed(
    !!this.props.isFavourite,
    async (isFavourite) => {
      await changeFavourite(this.props, isFavourite);
      this.props.onConfirmed?.(isFavourite);
    },
    () => this.forceUpdate(),
  );

  componentDidUpdate({ isFavourite }: FavouriteStarProps) {
    if (isFavourite === this.props.isFavourite) return;
    this.mark.confirm(!!this.props.isFavourite);
    this.forceUpdate();
  }

  private press = () => whenSignedIn(this.page, () => this.turn(!this.mark.shown));

  private turn(isFavourite: boolean) {
    // Nobody is asked before a post leaves the favourites: posts are many, and soon marked again.
    if (isFavourite || this.props.type === '健康生活') return this.mark.set(isFavourite);
    askFirst('是否要取消收藏?', () => this.mark.set(false));
  }

  render() {
    const { shown } = this.mark;
    return (
      <Touchable accessibilityLabel={shown ? '取消收藏' : '收藏'} onPress={this.press} style={styles.area}>
        <Icon5 type="iconfont_dreva" name={shown ? 'icon-shoucangxuanzhong' : 'icon-shoucang'} size={20} color={accentColor} />
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  area: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
