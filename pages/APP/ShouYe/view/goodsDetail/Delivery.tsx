/*
 * Lists what is known of the delivery, one fact to a line, and leaves out what does not apply. A
 * period shows only above 0, so null or an unreadable number gives no line. Freight always has its
 * line.
 */
import { StyleSheet } from 'react-native';
import { accentColor } from '#/app/colors';
import { Icon5, Touchable, Words } from '#/framework/components';
import { priceText } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import type { Goods } from '../../func/ShangPinXiangQing_ZuJian';
import { Fact, LeadsOn } from './CardHead';

interface DeliveryProps {
  /**
   * While undefined, the line stands with an empty name and holds its place; an empty list removes
   * it.
   */
  goods: Goods;
  /** The shop's promises, once they are known. The first stands here, all of them in a panel. */
  services?: { Fname?: string | null }[];
}

/**
 * The words for free freight pass unchanged, and anything else is read as a number: '12' reaches
 * `priceText` as 12.
 */
const freight = (amount: unknown) => (amount === '免运费' ? amount : `￥${priceText(Number(amount))}元`);

/** How the goods come to the buyer. */
export const Delivery = ({ goods, services }: DeliveryProps) => (
  <Card dense>
    {Number(goods.FdeliveryPeriod) > 0 && <Fact name="配送">{`下单后${goods.FdeliveryPeriod}天内发货`}</Fact>}
    <Fact name="运费">{freight(goods.SQ_freight)}</Fact>
    {!!goods.FexpressNote && <Fact name="快递">{goods.FexpressNote}</Fact>}
    {services?.length !== 0 && (
      <Fact name="服务">
        <Touchable id="MbGridRow_oCk6B36y" style={styles.service}>
          <Icon5 type="iconfont_dreva" name="icon-dagou" size={18} color={accentColor} />
          <Words size="small" numberOfLines={2} style={styles.name}>
            {services?.[0]!.Fname}
          </Words>
          <LeadsOn />
        </Touchable>
      </Fact>
    )}
  </Card>
);

const styles = StyleSheet.create({
  service: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  name: { flex: 1 },
});
