/*
 * Shows the cart page and wires its two data sets to the handlers. Loaded rows do not reach the
 * screen directly: the handlers pass them to the cart object, whose change callback redraws the
 * page, and render then reads shops and total from that object. Ticks on the cards and in the foot
 * go back through the same object. The handlers create the cart when the page is set up, which has
 * to happen before the first render, because render reads it unguarded.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, MbFloatLayout, MbNavigationBar, PressArea } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { t } from '#/framework/core/i18n';
import { MbQRCode } from '#/framework/media/MbQRCode';
import { page } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import Recommendations from '#/pages/APP/ShouYe/view/ShangPinTuiJian';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { isSignedIn } from '#/pages/shared/member/member';
import { open } from '#/pages/shared/server/open';
import { CartShops, CartSum } from '../dataset/GouWuChe';
import handlers, { refresh, settle, share, tickShops, type CartPage } from '../func/GouWuChe';
import { Foot } from './cart/Foot';
import { ShopCard } from './cart/ShopCard';
import EmptyCart from './listemptypage';

/** Hidden: sharing a cart is not open to members yet. */
const shareItem = { title: '分享', icon: { type: 'iconfont_dreva', name: 'icon-fenxiang' }, isHidden: true };

/** 购物车 */
export default page<CartPage>({
  handlers,
  datasets: {
    // All rows load at once: sums and ticks are made of the rows that are shown.
    MbDataSet_rD7HJhG8: { model: CartShops, action: 'autoAction', zcQuery: true, pageSize: -1, follows: 'cart' },
    MbDataSet_DdcrlrHU: { model: CartSum, action: 'autoAction', follows: 'cart' },
  },
  pushes: {
    MbPushData_EcD4HUUH: open('TiJiaoDingDan'),
    MbPushData_DvmXmXHn: open('ShangPinXiangQing', { unit: 'OkolV7Bw', navigationType: 'navigate' }),
    MbPushData_Ud7JRpQl: open('DianPuXiangQing', { unit: 'bmYSo2sY' }),
  },

  render() {
    const isGuest = !isSignedIn();
    // The total is read from the cart and not summed here, so the foot shows the figure that
    // settle checks before it makes orders.
    const { total } = this.cart;
    // Undefined shops mean a guest or a cart that has not arrived yet, and isGuest tells the two
    // apart below. An empty array means a loaded cart without goods, which shows EmptyCart and no
    // foot. Testing only for a falsy value would miss that case, since an empty array is truthy.
    const shops = isGuest ? undefined : this.cart.shops;
    // Needed only while there are no shops: its standing decides whether the placeholder shows an
    // error text, and retry loads it again.
    const { MbDataSet_rD7HJhG8: lines } = this;
    return (
      <>
        <MbNavigationBar
          title="购物车"
          showBack={!this.props.rootName}
          rightItems={[{ ...shareItem, onPress: () => share(this) }]}
        />
        <MbScrollView
          enableRefresh
          onRefresh={(end) => refresh(this, end)}
          contentContainerStyle={shops || isGuest ? styles.content : styles.waiting}
        >
          {isGuest && (
            <Nothing
              picture={require('#/app/resource/emptybg_shoppingCar.png')}
              button={{ title: '登录/注册', onPress: () => this.navigateToLogin() }}
            >
              登录后可以查看购物车里的商品
            </Nothing>
          )}
          {!isGuest && !shops && (
            <PagePlaceholder
              failure={lines.standing === 'failed' ? t('Page_dataQueryError') : undefined}
              retry={() => void lines.reload()}
            />
          )}
          {shops?.length === 0 && <EmptyCart />}
          {shops?.map((shop) => <ShopCard key={shop.FshopId} shop={shop} />)}
          {(shops || isGuest) && <Recommendations id="ShangPinTuiJian" isAutoLoadData />}
        </MbScrollView>
        {shops && shops.length > 0 && (
          <Foot
            {...{ shops, total }}
            tickAll={(isTicked) => tickShops(this, shops, isTicked)}
            settle={() => settle(this)}
          />
        )}
        <MbFloatLayout id="MbFloatLayout_cart" floatPosition="center" floatSize="100%" floatDuration={200} style={styles.share}>
          <View style={styles.code}>
            <MbQRCode id="MbQRCode_cart" size={200} />
          </View>
          <PressArea accessibilityLabel="关闭" onPress={() => this.MbFloatLayout_cart.hide()} style={styles.close}>
            <Icon5 type="antdesign" name="close" size={20} color={quietColor} />
          </PressArea>
        </MbFloatLayout>
      </>
    );
  },
});

/**
 * The waiting style lets the placeholder fill the height of the scroll view. White padding around
 * the QR code gives it the quiet margin that scanners need. The close button is 44 wide for a 20
 * icon, so that a finger can hit it, and its radius of 22 makes it a circle.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 12 },
  waiting: { flexGrow: 1 },
  share: { alignItems: 'center', gap: 20 },
  code: { padding: 16, borderRadius: 12, backgroundColor: 'white' },
  close: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
});
