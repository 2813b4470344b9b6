/*
 * Shows one goods item with its price, attributes, delivery, brand line, first reviews and
 * description, and offers the ways to buy it. `goodsOf` yields the loaded record; before that the
 * page draws from the goods that the page before it pushed along, so it is not blank while the
 * query runs. Delivery, reviews and the amount panel need the whole record and wait for it. The
 * state holds how many to buy and whether the amount panel serves the cart. The floating panels
 * stand beside the scroll view, not in it, and repeat in full what the cards show in short.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { accentColor, awaitedGround, paleGround } from '#/app/colors';
import { Icon5, MbFloatLayout, MbNavigationBar, RichText, Touchable, Words } from '#/framework/components';
import { MbListView } from '#/framework/components/list/MbListView';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { Picture } from '#/framework/components/picture/Picture';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { isWebAddress, pictureUrl } from '#/framework/core/files/attachment';
import { t } from '#/framework/core/i18n';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { Card } from '#/pages/shared/layout/Card';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { BackArrow } from '#/pages/shared/layout/SearchHead';
import { CartCount, GoodsServices, WholeGoods } from '../dataset/ShangPinXiangQing';
import { ReviewFigures } from '../dataset/ShangPinXiangQing_PingJiaTongJi';
import { GoodsReviews } from '../dataset/ShangPinXiangQing_PingLun';
import { countTags } from '../func/countTags';
import handlers, { amountOf, changeAmount, goodsOf, type Goods, type GoodsDetail } from '../func/ShangPinXiangQing_ZuJian';
import { AmountPanel } from './goodsDetail/AmountPanel';
import { BottomBar } from './goodsDetail/BottomBar';
import { CardHead, Fact, LeadsOn } from './goodsDetail/CardHead';
import { Delivery } from './goodsDetail/Delivery';
import { Media } from './goodsDetail/Media';
import { PriceCard } from './goodsDetail/PriceCard';
import { Review, Tags, type Reviewed } from './goodsDetail/Review';

/** One goods item: pictures, price, what it is, what buyers say, and the ways to buy it. */
export default page<GoodsDetail>({
  handlers,
  state: { isAddCart: false, toBuy: 1 },
  datasets: {
    // With `zcQuery` the goods bring their attributes along.
    MbDataSet_fSigTawc: { model: WholeGoods, zcQuery: true, given: { Fid: 'FgoodsId' }, follows: ['cart', 'orders'] },
    MbDataSet_tnTUrWPh: { model: GoodsServices, given: { Fid: 'FgoodsId' } },
    MbDataSet_OsnSD6aS: { model: ReviewFigures, given: 'FgoodsId' },
    MbDataSet_xrtWXeu5: { model: GoodsReviews, pageSize: 3, given: 'FgoodsId' },
    MbDataSet_ie7jNQ6e: { model: CartCount, action: 'autoAction', follows: 'cart' },
  },
  pushes: {
    MbPushData_NffXtrP3: { page: 'ShangPinXiangQing_PingJiaLieBiao' },
    MbPushData_Md6RosW9: { page: 'TiJiaoDingDan' },
    MbPushData_Gx2UXo6U: { page: 'ShangPinXiangQingSuYuanYe' },
  },

  // `isAbsent` needs both a missing record and a finished query. While the query still runs it is
  // false, so the page draws its waiting look instead of `Nothing`. If a reload fails but a record
  // is still there, the goods stay on screen. With no record, a failure offers a retry that
  // reloads every dataset of the page, while an empty answer shows `Nothing`. Used as a component
  // (`isCompon`), the page has no navigation bar, and a back arrow only if `OnPress_back` is
  // given. The scroll view is keyed by `Fid`: other goods start again at the top, while the same
  // goods keep their place when the full record replaces the pushed one.
  render() {
    const { MbDataSet_fSigTawc: records, MbDataSet_tnTUrWPh: promises } = this;
    const { isCompon, OnPress_back } = this.props;
    const whole = goodsOf(this);
    const isAbsent = !whole && (records.standing === 'here' || records.standing === 'failed');
    // Until the goods have loaded, the page shows what the list before it has told.
    const goods: Partial<Goods> | undefined = whole ?? this.getPushCustomData()?.goods;
    // Attributes lacking a name or a value are dropped before they are counted. Of five with one
    // empty value, four remain: the card shows three and leads on to the panel, while exactly
    // three give no arrow. `services` is filtered alike, but `Delivery` gets undefined while that
    // query runs, so that waiting differs from an empty list. `figures` is undefined until its row
    // is there; `Number(undefined) > 0` is false, which hides the review card and makes `figures!`
    // sound inside it. `Frate` is a fraction: 0.985 reads 98.50%, and a missing rate reads 0.00%.
    const facts = goods?.BP2L9jSN?.filter(({ Fname, Fvalue }) => Fname && Fvalue) ?? [];
    const services = promises.rows<RowOf<typeof GoodsServices>>().filter(({ Fname, Fnote }) => Fname && Fnote);
    const [figures] = this.MbDataSet_OsnSD6aS.rows<RowOf<typeof ReviewFigures> | undefined>();
    return (
      <View style={styles.page}>
        {isCompon ? (
          OnPress_back && (
            <View style={styles.head}>
              <BackArrow onPress={() => OnPress_back(this)} />
            </View>
          )
        ) : (
          <MbNavigationBar
            id="MbNavigationBar_YYqjDYaa"
            title="商品详情"
            rightItems={[{ id: 'MbNavMenuItem_jjoHxM4A', title: '分享', icon: share, isHidden: isAbsent }]}
          />
        )}

        {isAbsent ? (
          <View style={styles.ground}>
            {records.standing === 'failed' ? (
              <PagePlaceholder failure={t('Page_dataQueryError')} retry={() => this.datasets.forEach((dataSet) => dataSet.reload())} />
            ) : (
              <Nothing />
            )}
          </View>
        ) : (
          <MbScrollView key={goods?.Fid} showsVerticalScrollIndicator={false} style={styles.ground}>
            <Media goods={goods} />
            <View style={styles.cards}>
              <PriceCard {...goods} />
              <Card dense style={styles.name}>
                <Words size="medium" style={[styles.strong, !goods && styles.coming]}>
                  {goods?.Fname}
                </Words>
                {(!goods || !!goods.FsubName) && (
                  <Words size="small" quiet style={!goods && styles.coming}>
                    {goods?.FsubName}
                  </Words>
                )}
              </Card>

              {facts.length > 0 && (
                <Card dense>
                  <CardHead id="MbGridRow_nvfv8RxW" title="商品属性" leadsOn={facts.length > factsShown} />
                  <Facts facts={facts.slice(0, factsShown)} />
                </Card>
              )}
              {whole && <Delivery goods={whole} services={promises.standing === 'asked' ? undefined : services} />}
              {isWebAddress(goods?.FsourceUrl) && (
                <Card dense>
                  <Touchable id="MbGridRow_sMyGHF6p" style={styles.line}>
                    <Icon5 type="iconfont_dreva" name="icon-dunpai" size={24} color={accentColor} />
                    <Words style={styles.rest}>好物放心买，溯源看精品</Words>
                    <LeadsOn />
                  </Touchable>
                </Card>
              )}
              {goods?.Fname_VQ && (
                <Card dense style={styles.line}>
                  {!!goods.Flogo_VQ && (
                    <View style={styles.logo}>
                      <Picture source={pictureUrl(goods.Flogo_VQ)} />
                    </View>
                  )}
                  <Words size="medium" style={[styles.rest, styles.strong]}>
                    {goods.Fname_VQ}
                  </Words>
                </Card>
              )}

              {whole && Number(figures?.Fsum) > 0 && (
                <Card dense style={styles.reviews}>
                  <CardHead id="MbGridRow_AvLDpIcs" title="评价" note={`（${figures!.Fsum}）`}>
                    <Words size="small" quiet>
                      {`好评率 ${(Number(figures!.Frate || 0) * 100).toFixed(2)}%`}
                    </Words>
                  </CardHead>
                  <Tags tags={countTags(figures!.Ftype)} />
                  <MbListView dataset="MbDataSet_xrtWXeu5" hiddenFootText item={ReviewRow} />
                </Card>
              )}
              {!!goods?.FcontentHtml && (
                <Card dense>
                  <RichText
                    html={goods.FcontentHtml}
                    textStyle={{ fontSize: DefaultTheme.getSize('font-size-normal') }}
                  />
                </Card>
              )}
            </View>
          </MbScrollView>
        )}
        {!isAbsent && <BottomBar goods={whole} inCart={Number(this.MbDataSet_ie7jNQ6e.data[0]?.FSUM)} />}

        <MbFloatLayout id="MbFloatLayout_mXZjGmo3" title="选择数量" floatSize="auto" floatDuration={200} style={styles.amount}>
          {whole && (
            <AmountPanel
              goods={whole}
              isAddCart={this.state.isAddCart}
              amount={amountOf(this)}
              changeAmount={(amount) => changeAmount(this, amount)}
            />
          )}
        </MbFloatLayout>
        <Sheet id="MbFloatLayout_KA5DqxrW" title="商品属性">
          <Facts facts={facts} />
        </Sheet>
        <Sheet id="MbFloatLayout_QaWlM67q" title="服务说明">
          {services.map(({ Fname, Fnote }) => (
            <View key={Fname} style={styles.service}>
              <Words size="medium">{Fname}</Words>
              <Words size="small" quiet>
                {Fnote}
              </Words>
            </View>
          ))}
        </Sheet>
      </View>
    );
  },
});

/**
 * Declared after the page that uses it. That works because `render` runs when this module has been
 * evaluated; the declaration object itself could not read it. The same holds for the constants and
 * small components below.
 */
const share = { type: 'iconfont_dreva', name: 'icon-fenxiang' };

/** How many attributes the page shows. If there are more, a panel shows all. */
const factsShown = 3;

/**
 * Returns the rows without a wrapper, so they become direct children of the card or the panel
 * around them. `Fvalue!` holds because both callers pass what `render` has filtered; a new caller
 * must filter too. The name is the React key, so names have to differ within one goods item.
 */
const Facts = ({ facts }: { facts: NonNullable<Goods['BP2L9jSN']> }) =>
  facts.map(({ Fname, Fvalue }) => (
    <Fact key={Fname} name={`${Fname}：`}>
      {Fvalue!}
    </Fact>
  ));

/**
 * Gives `Review` no children, whereas the page with the full list adds the pictures and the shop's
 * reply that way. The dataset asks for three reviews at a time and the list has no `pagination`,
 * so this stays a short preview. The space between reviews is a margin on top, which also sets the
 * first one off from the tags.
 */
const ReviewRow = (review: Reviewed) => (
  <View style={styles.review}>
    <Review review={review} />
  </View>
);

/** A panel that slides up, with all that a card has no room for. */
const Sheet = ({ id, title, children }: { id: string; title: string; children: ReactNode }) => (
  <MbFloatLayout id={id} title={title} floatSize="auto" floatDuration={200} style={styles.sheet}>
    <ScrollView contentContainerStyle={styles.sheetContent}>{children}</ScrollView>
  </MbFloatLayout>
);

/**
 * `coming` turns an empty text into a bar of half the width; it needs its own height because there
 * are no words yet to give it one. It applies only while there are no goods at all, so pushed
 * goods show their name at once. `sheet` keeps a panel with little in it at 30% of the height and
 * stops a long one at 60%, from where its scroll view takes over. `rest` fills the line, which
 * pushes the arrow of the source row to the far edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { backgroundColor: 'white' },
  ground: { flex: 1, backgroundColor: paleGround },
  cards: { gap: 10, padding: 12 },
  name: { gap: 4, paddingVertical: 12 },
  reviews: { paddingBottom: 14 },
  coming: { width: '50%', height: 19, borderRadius: 4, backgroundColor: awaitedGround },
  strong: { fontWeight: '600' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  rest: { flex: 1 },
  logo: { width: 44, height: 44, borderRadius: 8, overflow: 'hidden' },
  review: { marginTop: 16 },
  amount: { backgroundColor: paleGround },
  sheet: { minHeight: '30%', maxHeight: '60%' },
  sheetContent: { paddingHorizontal: 20, paddingBottom: 20 },
  service: { gap: 4, paddingVertical: 8 },
});
