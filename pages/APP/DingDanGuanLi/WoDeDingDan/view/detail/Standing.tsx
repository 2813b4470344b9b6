import { Words } from '#/framework/components';
import { Card } from '#/pages/shared/layout/Card';
import type { WholeOrder } from '../../func/orders';

/** The words for the states of an order on its way. For one that has ended the card says thanks. */
const texts: Record<string, string> = { 2: '您的订单已进入库房，准备出库', 3: '你的订单已发货，等待收货' };

/** How things stand with an order, and since when. */
export function Standing({ order }: { order: WholeOrder }) {
  const { Fstate, FSTATE_IO, FdeliveryTimeStart, FtradingTime } = order;
  const text = Fstate === '6' ? FSTATE_IO : texts[Fstate];
  const since = Fstate in texts ? FdeliveryTimeStart : FtradingTime;
  return (
    <Card>
      <Words size="medium" strong>
        {text ?? '感谢您在Lumeta购物，欢迎再次光临'}
      </Words>
      {since && <Words quiet>{since}</Words>}
    </Card>
  );
}
