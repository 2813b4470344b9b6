import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { accentColor } from '#/app/colors';
import { Icon5, MbAvatar, MbNavigationBar, MbScrollView, PressArea, Words } from '#/framework/components';
import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/Card';
import { Figure, FigureRow } from '#/pages/shared/Figure';
import { HeadGround } from '#/pages/shared/HeadGround';
import { open } from '#/pages/shared/open';
import { OwnRecord } from '#/pages/shared/OwnRecord';
import { Price } from '#/pages/shared/Price';
import { Rtlh1M48 } from '../dataset/WoDeQianBao';
import handlers from '../func/WoDeQianBao';

type Wallet = RowOf<typeof Rtlh1M48>;

/** 我的钱包 */
export default page({
  handlers,
  look: { pageBackgroundColor: '#f5f5f7', statusBarStyle: 'light-content' },
  datasets: { MbDataSet_iyDmWRkO: { model: Rtlh1M48, action: 'autoAction' } },
  pushes: {
    MbPushData_oF7bvnGU: { page: 'WoDeQianBaoZhiFuSheZhi' },
    MbPushData_OHWuNAgJ: { page: 'WoDeQianBaoChongZhi' },
    MbPushData_ZZV2mJWL: open('WoDeYouHuiJuan'),
  },

  render() {
    const { shown: isMasked } = this.mask;
    return (
      <>
        <HeadGround />
        <MbNavigationBar
          title="我的钱包"
          backgroundColor="transparent"
          textColor="white"
          rightItems={[{ title: '支付设置', icon: { type: 'iconfont_dreva', name: 'icon-shezhi1' }, push: 'MbPushData_oF7bvnGU' }]}
        />
        <MbScrollView
          enableRefresh
          onRefresh={(end) => void this.MbDataSet_iyDmWRkO.load().catch(() => {}).finally(end)}
          contentContainerStyle={styles.content}
        >
          <OwnRecord onCard dataset="MbDataSet_iyDmWRkO">
            {(wallet: Wallet) => (
              <>
                <View style={styles.member}>
                  <MbAvatar source={pictureUrl(wallet.fuserphoto_32)} size={48} rounded />
                  <Words size="large" color="white" strong numberOfLines={1} style={styles.name}>
                    {wallet.fusername_32}
                  </Words>
                </View>
                <Card>
                  <View style={styles.label}>
                    <Words quiet>余额(元)</Words>
                    <PressArea
                      accessibilityLabel={isMasked ? '显示余额' : '隐藏余额'}
                      onPress={() => this.mask.set(!isMasked)}
                      style={styles.eye}
                    >
                      <Icon5
                        type="iconfont_dreva"
                        name={isMasked ? 'icon-eyeoffyanjingguanbi' : 'icon-yanjing'}
                        size={20}
                        color="#666"
                      />
                    </PressArea>
                  </View>
                  <View style={styles.amount}>
                    {isMasked ? (
                      <Words size={28} color={accentColor} strong>
                        ******
                      </Words>
                    ) : (
                      <Price bare money={String(wallet.Fmoney1 || 0)} size={40} />
                    )}
                  </View>
                  <MainButton title="充值" push="MbPushData_OHWuNAgJ" />
                </Card>
                <Card>
                  <FigureRow>
                    <Figure label="优惠券" push="MbPushData_ZZV2mJWL">
                      <Words size="large" strong>
                        {wallet.number_CC || 0}
                      </Words>
                    </Figure>
                    <Figure label="银行卡">
                      <Words size="large" strong>
                        0
                      </Words>
                    </Figure>
                  </FigureRow>
                </Card>
              </>
            )}
          </OwnRecord>
        </MbScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  member: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 4 },
  name: { flex: 1 },
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: -8 },
  eye: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -44 },
  amount: { minHeight: 52, alignItems: 'center', justifyContent: 'center', marginBottom: 16 },
});
