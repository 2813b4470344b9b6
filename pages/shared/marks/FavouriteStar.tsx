import { StyleSheet } from 'react-native';
import { accentColor } from '#/app/colors';
import { Touchable } from '#/framework/components/button/Touchable';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';
import { changeFavourite, type Favourite } from '#/pages/shared/marks/changeMark';
import { whenSignedIn } from '#/pages/shared/member/member';
import { useConfirmed } from '#/pages/shared/server/useConfirmed';

interface FavouriteStarProps extends Favourite {
  isFavourite?: boolean;
  /** After each change that the server has confirmed. */
  onConfirmed?: (isFavourite: boolean) => void;
}

/** A star that puts something among the member's favourites, and is filled while it is there. */
export function FavouriteStar({ isFavourite, onConfirmed, ...favourite }: FavouriteStarProps) {
  const page = usePage();
  const mark = useConfirmed(!!isFavourite, async (isSet) => {
    await changeFavourite(favourite, isSet);
    onConfirmed?.(isSet);
  });
  const press = () => {
    // Nobody is asked before a post leaves the favourites: posts are many, and soon marked again.
    if (!mark.shown || favourite.type === '健康生活') return mark.set(!mark.shown);
    askFirst('是否要取消收藏?', () => mark.set(false));
  };
  return (
    <Touchable accessibilityLabel={mark.shown ? '取消收藏' : '收藏'} onPress={() => whenSignedIn(page, press)} style={styles.area}>
      <Icon5
        type="iconfont_dreva"
        name={mark.shown ? 'icon-shoucangxuanzhong' : 'icon-shoucang'}
        size={20}
        color={accentColor}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
