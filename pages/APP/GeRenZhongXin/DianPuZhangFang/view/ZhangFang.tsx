/*
 * Shows the figures of one shop as a page from the server, and lets an owner of several shops
 * switch between them. The loaded shops and `state.chosen` decide the shop, the shop decides the
 * address, and the address decides what the web view loads. Presses inside the figures come back
 * as messages to the handler named after the web view's id, which opens the orders or the goods
 * behind them.
 */
import { StyleSheet, View } from 'react-native';
import { paleGround } from '#/app/colors';
import { MbNavigationBar } from '#/framework/components';
import { MbWebView } from '#/framework/media/MbWebView';
import { page } from '#/framework/runtime/page/MbComponent';
import { AwaitedCards } from '#/pages/shared/layout/AwaitedCards';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { open } from '#/pages/shared/server/open';
import { OpenedShops } from '../dataset/WoDeDianPu';
import handlers, { booksOf, type Accounts, type Shop } from '../func/ZhangFang';
import { ShopSheet } from './accounts/ShopSheet';

/** 账房: what a shop sells, day by day. */
export default page<Accounts>({
  handlers,
  datasets: { MbDataSet_GsRc1CpE: { model: OpenedShops, pageSize: -1, action: 'autoAction', follows: 'shops' } },
  pushes: { MbPushData_XI5SN2iG: open('DianPuDingDan'), MbPushData_FT5gJWdP: open('ZhangFangRiXiaoShouE') },

  render() {
    const shops = this.MbDataSet_GsRc1CpE.rows<Shop>();
    // The state holds just an id, so the row is looked up on each render. An id that is no longer
    // among the rows falls back to the first shop, and with no shops `chosen` is undefined.
    const chosen = shops.find(({ Fid }) => Fid === this.state.chosen) ?? shops[0];
    const choose = ({ Fid }: Shop) => {
      this.setState({ chosen: Fid });
      this.MbFloatLayout_LEJmFPop.hide();
    };
    // The address is also the web view's key, so another shop gets a fresh web view. After a
    // switch from shop A to B, `shown` still holds A's address, differs from B's, and the cover
    // returns until B has loaded.
    const address = booksOf(chosen);
    // Used both as the content and as the `missing` view, so that an owner without shops still
    // gets the server's page, with an empty `shopid`.
    const books = (
      <View style={styles.books}>
        <MbWebView
          key={address}
          id="MbWebView_aO4Y3RT4"
          source={{ uri: address }}
          onLoadEnd={() => this.setState({ shown: address })}
        />
        {/* The figures get the member's font size only when they have loaded, and stay covered until then. */}
        {this.state.shown !== address && (
          <View style={StyleSheet.absoluteFill}>
            <Awaited />
          </View>
        )}
      </View>
    );
    return (
      <>
        <MbNavigationBar
          title={chosen ? `${chosen.Fname}账房` : '店铺账房'}
          rightItems={[
            {
              title: '店铺切换',
              icon: { type: 'ii', name: 'storefront-outline' },
              isHidden: shops.length < 2,
              onPress: () => this.MbFloatLayout_LEJmFPop.show(),
            },
          ]}
        />
        <OwnRecord dataset="MbDataSet_GsRc1CpE" awaited={<Awaited />} missing={books}>
          {() => books}
        </OwnRecord>
        <ShopSheet id="MbFloatLayout_LEJmFPop" dataset="MbDataSet_GsRc1CpE" chosen={chosen} onChoose={choose} />
      </>
    );
  },
});

/**
 * Stands in both while the shops load and while the figures do. Its ground must stay opaque,
 * because in the second case it lies over the web view.
 */
const Awaited = () => (
  <View style={styles.awaited}>
    <AwaitedCards heights={[108, 108, 108, 223, 223]} />
  </View>
);

const styles = StyleSheet.create({
  books: { flex: 1 },
  awaited: { flex: 1, padding: 12, overflow: 'hidden', backgroundColor: paleGround },
});
