/*
 * Draws one favourite as a product line in a card and opens the product on a tap, through the push
 * node that the parent names.
 */
import type { RowOf } from '#/framework/data/entity';
import { usePage } from '#/framework/runtime/page/holder';
import { Card } from '#/pages/shared/layout/Card';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';
import { GoodsLine } from '#/pages/shared/goods/GoodsLine';
import type { Favourites } from '../../dataset/WoDeShouCang';

/**
 * Fid is named here because both the line and the push depend on it.
 */
export type FavouriteGoods = RowOf<typeof Favourites, 'Fid'>;

interface GoodsProps {
  favourite: FavouriteGoods;
  /** The page's push node to the goods. */
  push: `MbPushData_${string}`;
}

/** Goods that the member has marked. */
export function Goods({ favourite, push }: GoodsProps) {
  const page = usePage();
  // GoodsLine has its own prop names, so the _UI fields are mapped one by one. It gets '' for a
  // missing shop, while the push passes FshopId unchanged. isCollected is fixed, since the rows
  // come from the favourites.
  const { Fid, FshopId, SQ_FimgUrl, Fname_UI, FsubName_UI, Fmoney_UI, Famount_UI } = favourite;
  return (
    <Card listed dense>
      <GoodsLine
        FgoodsId={Fid}
        FshopId={FshopId ?? ''}
        FimgUrl={SQ_FimgUrl}
        Fname={Fname_UI}
        FsubName={FsubName_UI}
        price={Fmoney_UI}
        Fcount={Famount_UI}
        OpenCollect
        isCollected
        OnPress={() => page[push].push<ToldGoods>({ FgoodsId: Fid, FshopId })}
      />
    </Card>
  );
}
