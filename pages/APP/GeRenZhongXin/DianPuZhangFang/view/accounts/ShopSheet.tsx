import { StyleSheet, View } from 'react-native';
import { awaitedGround } from '#/app/colors';
import { MbFloatLayout, MbListView, PressArea, TickMark, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import type { Shop } from '../../func/ZhangFang';

interface ShopSheetProps {
  id: string;
  dataset: string;
  chosen?: Shop;
  onChoose: (shop: Shop) => void;
}

/** The owner's shops, to choose from. */
export const ShopSheet = ({ id, dataset, chosen, onChoose }: ShopSheetProps) => (
  <MbFloatLayout id={id} title="店铺切换" floatSize="50%">
    <MbListView
      dataset={dataset}
      hiddenFootText
      style={styles.list}
      item={(shop: Shop) => {
        const isChosen = shop.Fid === chosen?.Fid;
        return (
          <PressArea accessibilityRole="radio" aria-checked={isChosen} onPress={() => onChoose(shop)} style={styles.shop}>
            <View style={styles.logo}>
              <Picture source={pictureUrl(shop.Flogo)} />
            </View>
            <Words size="medium" style={styles.name}>
              {shop.Fname}
            </Words>
            <TickMark isTicked={isChosen} />
          </PressArea>
        );
      }}
    />
  </MbFloatLayout>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  shop: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 16 },
  logo: { width: 44, height: 44, borderRadius: 22, overflow: 'hidden', backgroundColor: awaitedGround },
  name: { flex: 1 },
});
