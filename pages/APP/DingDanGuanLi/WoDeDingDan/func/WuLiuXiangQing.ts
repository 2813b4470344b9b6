import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { OrderParcels } from '../dataset/WuLiuGenZong';

export type Parcel = RowOf<typeof OrderParcels, 'FEXPRESSNUMBER'>;

/** The order's number. */
export type Told = { FDDH: string };

/** `followed` is the number of the parcel whose journey is shown. */
export type Tracking = PageWith<{ told: Told; state: { followed?: string } }>;

export default handlers<Tracking>({
  /** Shows the journey of the first parcel or, when the parcels load anew, of the one that is followed. */
  afterload_YDkkA6r3(_reply, [first]: Parcel[]) {
    if (first) return follow(this, this.state.followed ?? first.FEXPRESSNUMBER);
  },
});

/** Shows where that parcel has been. Of several asked for, the last one counts. */
export function follow(page: Tracking, Fnumber: string) {
  page.setState({ followed: Fnumber });
  return page.MbDataSet_T6ZAA2tq.load({ Fnumber });
}
