/*
 * Shows one order as a card with its goods and one button for each entry of a table that the
 * caller supplies. A press looks up the push node on the page that holds the card and opens it
 * with the order's FNUMBER, so the card itself knows nothing of where its buttons lead.
 */
import { SmallButton } from '#/app/MainButton';
import type { NestedRowOf, RowOf } from '#/framework/data/entity';
import { usePage } from '#/framework/runtime/page/holder';
import { OrderCard } from '#/pages/shared/orders/OrderCard';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import type { ReviewableOrders } from '../../dataset/WoDePingJia';

export type Order = RowOf<typeof ReviewableOrders, 'FNUMBER'> & { Y4KgTaGW: NestedRowOf<typeof ReviewableOrders, 'Y4KgTaGW'>[] };

/**
 * The page around the card must have each node named here, because page[way] is used without a
 * check.
 */
export type Buttons = Record<string, `MbPushData_${string}`>;

interface ReviewedOrderProps {
  order: Order;
  /** The titles of the order's buttons, each with the push node that it takes. */
  buttons: Buttons;
}

/** An order and how far its review has come. */
export function ReviewedOrder({ order, buttons }: ReviewedOrderProps) {
  const page = usePage();
  const { FNUMBER, sqlFstate, Fmoney, Y4KgTaGW } = order;
  return (
    <OrderCard
      number={FNUMBER}
      state={sqlFstate}
      goods={Y4KgTaGW.map((line, index) => <OrderLine key={index} line={line} note={line.FsubName_LX ?? ''} />)}
      moneyLabel="应付款"
      money={Fmoney ?? 0}
    >
      {Object.entries(buttons).map(
        ([title, way]) => <SmallButton key={title} title={title} onPress={() => page[way].push<ToldOrder>({ FNUMBER })} />,
      )}
    </OrderCard>
  );
}
