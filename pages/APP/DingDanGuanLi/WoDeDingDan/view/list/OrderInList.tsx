import { confirmColor, dangerColor, quietColor, waitingColor } from '#/app/colors';
import { SmallButton } from '#/app/MainButton';
import { usePage } from '#/framework/runtime/page/holder';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { ClosesIn } from '#/pages/shared/orders/ClosesIn';
import { OrderCard } from '#/pages/shared/orders/OrderCard';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { actions } from '../../func/orderActions';
import { veilOf, type Buttons, type Offer, type Order } from '../../func/orders';

/** The colours of the states, dark enough to be read on white. */
const stateColors: Record<string, string> = {
  已取消: quietColor, 等待付款: dangerColor, 等待发货: waitingColor, 等待收货: waitingColor, 已完成: confirmColor,
};

const quiet = { quiet: true };
const looks: Partial<Record<Offer, object>> = {
  申请售后: quiet, 取消订单: quiet, 查看物流: quiet, 删除订单: quiet, 立即支付: { isMain: true }, 确认收货: { isMain: true },
};

interface OrderInListProps {
  order: Order;
  /** The list's own name for the order's state, in place of the server's. */
  state?: string;
  stateColor?: string;
  buttons: Buttons;
  /** Opens the order. `isHead` says that its head was pressed, and not its goods. */
  open: (page: MbComponent, order: Order, isHead: boolean) => unknown;
}

/** An order, and what can be done about it. */
export function OrderInList({ order, state, stateColor, buttons, open }: OrderInListProps) {
  const page = usePage();
  const { FNUMBER, sqlFstate, FSTATE_AK, sql_yxtype, SQ_Fmoney } = order;
  return (
    <OrderCard
      number={FNUMBER}
      isGroupBuy={sql_yxtype === 'TGFB'}
      state={state ?? (FSTATE_AK || sqlFstate)}
      stateColor={stateColor ?? stateColors[sqlFstate ?? '']}
      goods={order.oE3iEHHF.map((line) => (
        <OrderLine
          key={line.FgoodsId}
          line={line}
          paid={line.SQ_FgoodsMoney}
          veil={veilOf(order, line)}
          onPress={() => open(page, order, false)}
        />
      ))}
      money={Number(SQ_Fmoney)}
      note={<ClosesIn order={order} />}
      onPress={() => open(page, order, true)}
    >
      {(Object.keys(buttons) as Offer[]).map((name) => (
        <SmallButton key={name} title={name} {...looks[name]} onPress={() => actions[name](page, order, buttons[name]!)} />
      ))}
    </OrderCard>
  );
}
