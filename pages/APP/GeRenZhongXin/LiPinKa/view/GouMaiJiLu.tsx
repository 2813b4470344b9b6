/*
 * Binds a list, ten rows to a page, to the dataset of sent gift cards and draws each row through
 * the shared GivenCard. The dataset follows 'wallet', the same word that claiming a card
 * announces. When there are no rows, the empty view offers the push to LiPinKa.
 */
import { MbListView, MbNavigationBar } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { GivenCard } from '#/pages/shared/giftCards/GivenCard';
import { SentGiftCards } from '../dataset/WoDeLiPinKa';
import { NoCards } from './card/NoCards';

/** 购买记录: cards that the member has given. */
export default page({
  datasets: { MbDataSet_HsnIxtOo: { model: SentGiftCards, action: 'autoAction', pageSize: 10, follows: 'wallet' } },
  pushes: { MbPushData_n4AV00AC: { page: 'LiPinKa' } },

  render: () => (
    <>
      <MbNavigationBar title="购买记录" />
      <MbListView
        id="MbListView_UCSkC1VS"
        dataset="MbDataSet_HsnIxtOo"
        refreshable
        pagination
        item={PurchasedCard}
        renderEmptyView={() => <NoCards buy="MbPushData_n4AV00AC" />}
      />
    </>
  ),
});

/**
 * The name is taken from fusername_6Z, while the list of received cards passes SYS_FOPERATORNAME
 * to the same component.
 */
const PurchasedCard = ({ Fimg, Fmoney, fusername_6Z, sql_tiem }: RowOf<typeof SentGiftCards>) => (
  <GivenCard picture={Fimg} money={Fmoney} name={fusername_6Z} isOwnGift time={sql_tiem} />
);
