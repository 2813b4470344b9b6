import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { accentColor, awaitedGround, inkColor, paleGround } from '#/app/colors';
import { Icon5, MbFloatLayout, MbNavigationBar, RichText, Touchable, Words } from '#/framework/components';
import { MbListView } from '#/framework/components/list/MbListView';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { Picture } from '#/framework/components/picture/Picture';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { isWebAddress, pictureUrl } from '#/framework/core/files/attachment';
import { t } from '#/framework/core/i18n';
import type { Row } from '#/framework/data/entity';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { Card } from '#/pages/shared/layout/Card';
import { BP2L9jSN, eeXryPKI, jRfQAbG7, jtySe78D } from '../dataset/ShangPinXiangQing';
import { CRWca3OI } from '../dataset/ShangPinXiangQing_PingJiaTongJi';
import { V0AxTX4R } from '../dataset/ShangPinXiangQing_PingLun';
import handlers, { changeAmount, type GoodsDetailProps } from '../func/ShangPinXiangQing_ZuJian';
import { AmountPanel } from './goodsDetail/AmountPanel';
import { BottomBar } from './goodsDetail/BottomBar';
import { CardHead, Fact, LeadsOn } from './goodsDetail/CardHead';
import { Delivery } from './goodsDetail/Delivery';
import { Media } from './goodsDetail/Media';
import { PriceCard } from './goodsDetail/PriceCard';
import { Review, Tags } from './goodsDetail/Review';

/** One goods item: pictures, price, what it is, what buyers say, and the ways to buy it. */
export default page<PageWith<{ props: GoodsDetailProps; state: any }>>({
  handlers,
  datasets: {
    // The goods bring their attributes along.
    MbDataSet_fSigTawc: { model: jtySe78D, zcQuery: true },
    MbDataSet_tnTUrWPh: { model: jRfQAbG7 },
    MbDataSet_OsnSD6aS: { model: CRWca3OI },
    MbDataSet_xrtWXeu5: { model: V0AxTX4R, pageSize: 3 },
    MbDataSet_ie7jNQ6e: { model: eeXryPKI },
  },
  pushes: {
    MbPushData_NffXtrP3: { page: 'ShangPinXiangQing_PingJiaLieBiao' },
    MbPushData_Md6RosW9: { page: 'TiJiaoDingDan' },
    MbPushData_Gx2UXo6U: { page: 'ShangPinXiangQingSuYuanYe' },
  },

  render() {
    const { goods, loadFinish, absence, serverList, reviews, typeArr } = this.state;
    const { shopcarSum, isAddCart, shopcarCount, goodsCount } = this.state;
    const facts: Row[] = goods?.[BP2L9jSN.entityid] ?? [];
    return (
      <View style={styles.page}>
        {this.props.isCompon ? (
          <Touchable id="MbGridRow_yJeEqDhD" accessibilityLabel="返回" style={styles.back}>
            <Icon5 type="iconfont_dreva" name="icon-jiantou" size={22} color={inkColor} />
          </Touchable>
        ) : (
          <MbNavigationBar
            id="MbNavigationBar_YYqjDYaa"
            title="商品详情"
            rightItems={[{ id: 'MbNavMenuItem_jjoHxM4A', title: '分享', icon: share, isHidden: !!absence }]}
          />
        )}

        {absence ? (
          <Absence reason={absence} retry={() => this.callEventFunc('initPage', this.FgoodsId)} />
        ) : (
          <MbScrollView key={this.FgoodsId} showsVerticalScrollIndicator={false} style={styles.ground}>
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
              {loadFinish && <Delivery goods={goods} services={serverList} />}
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

              {loadFinish && reviews?.Fsum > 0 && (
                <Card dense style={styles.reviews}>
                  <CardHead id="MbGridRow_AvLDpIcs" title="评价" note={`（${reviews.Fsum}）`}>
                    <Words size="small" quiet>
                      {`好评率 ${(Number(reviews.Frate || 0) * 100).toFixed(2)}%`}
                    </Words>
                  </CardHead>
                  <Tags tags={typeArr} />
                  <MbListView id="MbListView_WmsQMd72" dataset="MbDataSet_xrtWXeu5" hiddenFootText item={ReviewRow} />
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
        {!absence && <BottomBar goods={loadFinish ? goods : undefined} shopcarSum={shopcarSum} />}

        <MbFloatLayout id="MbFloatLayout_mXZjGmo3" title="选择数量" floatSize="auto" floatDuration={200} style={styles.amount}>
          {loadFinish && (
            <AmountPanel
              goods={goods}
              isAddCart={isAddCart}
              amount={isAddCart ? shopcarCount : goodsCount}
              changeAmount={(amount) => changeAmount(this, amount)}
            />
          )}
        </MbFloatLayout>
        <Sheet id="MbFloatLayout_KA5DqxrW" title="商品属性">
          <Facts facts={facts} />
        </Sheet>
        <Sheet id="MbFloatLayout_QaWlM67q" title="服务说明">
          {serverList?.map(({ Fname, Fnote }: Row) => (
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

const share = { type: 'iconfont_dreva', name: 'icon-fenxiang' };

/** Of more there is a panel. */
const factsShown = 3;

const Facts = ({ facts }: { facts: Row[] }) =>
  facts.map(({ Fname, Fvalue }) => (
    <Fact key={Fname} name={`${Fname}：`}>
      {Fvalue ?? ''}
    </Fact>
  ));

const ReviewRow = (review: Row) => (
  <View style={styles.review}>
    <Review review={review} />
  </View>
);

/** Slides up with more of what a card tells. */
const Sheet = ({ id, title, children }: { id: string; title: string; children: ReactNode }) => (
  <MbFloatLayout id={id} title={title} floatSize="auto" floatDuration={200} style={styles.sheet}>
    <ScrollView contentContainerStyle={styles.sheetContent}>{children}</ScrollView>
  </MbFloatLayout>
);

const Absence = ({ reason, retry }: { reason: 'missing' | 'failed'; retry: () => void }) => (
  <View style={styles.ground}>
    {reason === 'failed' ? (
      <PagePlaceholder failure={t('Page_dataQueryError')} retry={retry} />
    ) : (
      DefaultTheme.MbListView.renderEmptyView()
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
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
