import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { MyAddresses } from '../dataset/ShouHuoDiZhi';

type Address = MbListViewItem<RowOf<typeof MyAddresses, 'FGUID'>>;

/** The page of an unpaid order opens the list like this, to get another address. */
export type Told = { typePage: '待付款详情' };
export type Addresses = PageWith<{ told: Told }>;

export default handlers<Addresses>({
  /** An order that asks for an address gets the row that is tapped. */
  onPress_phVSZb4Y(address: Address) {
    if (this.getPushCustomData()?.typePage !== '待付款详情') return;
    this.pushDataCallback(address.data);
    this.goBack();
  },

  /** The pen in a row opens that address. */
  onPress_Sj9ca2x5(address: Address) {
    return address.push('MbPushData_nrhX47qy');
  },
});
