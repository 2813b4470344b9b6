/*
 * Draws one shop as a card: picture, name and certification mark above, the enterprise it belongs
 * to below. `OpenCollect` chooses whether the upper row ends in a favourite star or in the button.
 * The card keeps no state of its own: every callback gets the card's own properties back, so one
 * handler can serve a whole list.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, paleAccent, quietColor } from '#/app/colors';
import { SmallButton } from '#/app/MainButton';
import { Icon5, Touchable, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import { Card } from '#/pages/shared/layout/Card';
import { FavouriteStar } from '#/pages/shared/marks/FavouriteStar';

export interface ShopCardProps {
  FshopId?: string;
  Fname?: string | null;
  /** The enterprise that the shop belongs to. */
  FcompanyName?: string | null;
  /** The picture's path or address. */
  FimgUrl?: string | null;
  /** Shows the star for favourites in place of the button "进店". */
  OpenCollect?: boolean;
  /**
   * Reaches the star only, so it has no effect without `OpenCollect`.
   */
  isCollected?: boolean;
  /**
   * Makes the whole card touchable. Without it the card is a plain view.
   */
  OnPress?: (shop: ShopCardProps) => void;
  /** "进店" */
  ButtonOnPress?: (shop: ShopCardProps) => void;
  /**
   * Runs once the star reports its change as confirmed. The shop it gets holds `isCollected` as
   * the card was rendered with it, not the new value.
   */
  AfterCollect?: (shop: ShopCardProps) => void;
}

/** A shop in a list. */
export function ShopCard(props: ShopCardProps) {
  const { FshopId = '', Fname, FcompanyName, FimgUrl, OpenCollect, isCollected } = props;
  const { OnPress, ButtonOnPress, AfterCollect } = props;
  // Built before the choice below, so that the card looks the same with and without a touchable
  // around it.
  const shop = (
    <Card listed dense style={styles.card}>
      <View style={styles.upper}>
        <View style={styles.picture}>
          <Picture source={pictureUrl(FimgUrl)} />
        </View>
        <View style={styles.text}>
          <Words size="medium" strong numberOfLines={2}>
            {Fname}
          </Words>
          <View style={styles.mark}>
            <Icon5 type="iconfont_dreva" name="icon-dunpai" size={13} color={accentColor} />
            <Words size="small" color={accentColor}>
              企业认证
            </Words>
          </View>
        </View>
        {OpenCollect ? (
          <FavouriteStar Fid={FshopId} type="店铺" isFavourite={isCollected} onConfirmed={() => AfterCollect?.(props)} />
        ) : (
          <SmallButton title="进店" onPress={() => ButtonOnPress?.(props)} />
        )}
      </View>
      <View style={styles.lower}>
        <Icon5 type="iconfont_dreva" name="icon-gongsi" size={14} color={quietColor} />
        <Words size="small" quiet>
          归属企业
        </Words>
        <Words size="small" numberOfLines={1} style={styles.company}>
          {FcompanyName}
        </Words>
      </View>
    </Card>
  );
  return OnPress ? <Touchable onPress={() => OnPress(props)}>{shop}</Touchable> : shop;
}

/**
 * `flex: 1` gives the name the width left between the picture and the star or button, and lets a
 * long company name be cut within its line.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  upper: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 64, height: 64, borderRadius: 8, overflow: 'hidden' },
  text: { flex: 1, alignItems: 'flex-start', gap: 4 },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 3, paddingHorizontal: 8, borderRadius: 10, backgroundColor: paleAccent },
  lower: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  company: { flex: 1 },
});
