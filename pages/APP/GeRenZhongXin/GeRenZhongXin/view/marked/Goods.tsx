import type { RowOf } from '#/framework/data/entity';
import { usePage } from '#/framework/runtime/page/holder';
import { Card } from '#/pages/shared/layout/Card';
import { GoodsLine } from '#/pages/shared/goods/GoodsLine';
import type { QjrDdtDU } from '../../dataset/WoDeShouCang';

export type FavouriteGoods = RowOf<typeof QjrDdtDU, 'Fid'>;

/** Goods that the member has marked. The page's first push node leads to them. */
export function Goods({ favourite }: { favourite: FavouriteGoods }) {
  const page = usePage();
  const { Fid, FshopId, SQ_FimgUrl, Fname_UI, FsubName_UI, Fmoney_UI, Famount_UI } = favourite;
  const [way] = Object.keys(page.declaration.pushes!);
  return (
    <Card listed dense>
      <GoodsLine
        FgoodsId={Fid}
        FshopId={FshopId ?? ''}
        FimgUrl={SQ_FimgUrl}
        Fname={Fname_UI}
        FsubName={FsubName_UI}
        Fprice={Fmoney_UI}
        Fcount={Famount_UI}
        OpenCollect
        isCollected
        OnPress={() => page.push(way, { data: { FgoodsId: Fid, FshopId } })}
      />
    </Card>
  );
}
