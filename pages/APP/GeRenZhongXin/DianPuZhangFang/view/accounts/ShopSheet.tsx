/*
 * Lets the owner pick one of the shops that the page has loaded. It keeps no choice of its own:
 * the page passes `chosen` in and learns of a press through `onChoose`.
 */
import { StyleSheet, View } from 'react-native';
import { MbFloatLayout, MbListView, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import { Choice } from '#/pages/shared/layout/Choice';
import type { Shop } from '../../func/ZhangFang';

interface ShopSheetProps {
  /**
   * The page shows and hides the sheet through this id, as `this.MbFloatLayout_LEJmFPop`.
   */
  id: string;
  dataset: string;
  /**
   * Undefined while the page has no shops.
   */
  chosen?: Shop;
  /**
   * Gets the whole row. The sheet does not close itself on a press, so the callback has to hide
   * it.
   */
  onChoose: (shop: Shop) => void;
}

/** The owner's shops, to choose from. */
export const ShopSheet = ({ id, dataset, chosen, onChoose }: ShopSheetProps) => (
  <MbFloatLayout id={id} title="店铺切换" floatSize="50%">
    <MbListView
      dataset={dataset}
      hiddenFootText
      style={styles.list}
      item={(shop: Shop) => (
        <Choice isChosen={shop.Fid === chosen?.Fid} onPress={() => onChoose(shop)}>
          <View style={styles.logo}>
            <Picture source={pictureUrl(shop.Flogo)} />
          </View>
          <Words size="medium" style={styles.name}>
            {shop.Fname}
          </Words>
        </Choice>
      )}
    />
  </MbFloatLayout>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  logo: { width: 44, height: 44, borderRadius: 22, overflow: 'hidden' },
  name: { flex: 1 },
});
