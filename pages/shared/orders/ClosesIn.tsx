import { useState } from 'react';
import { dangerColor } from '#/app/colors';
import { MbCountDown } from '#/framework/components';
import { DateFunc } from '#/framework/core/values/DateFunc';

interface Order {
  Fstate?: string | null;
  /** When the order closes if nobody pays. `sql_over` is "0" once that time has come. */
  sql_djs?: string | null;
  sql_over?: string | null;
}

/** Until when an order can be paid, if it still can. */
export const closesAt = ({ Fstate, sql_djs, sql_over }: Order) => (Fstate === '1' && sql_over !== '0' ? sql_djs : undefined);

interface ClosesInProps {
  order: Order;
  /** The page is about this order alone. */
  isAlone?: boolean;
}

/** How long an unpaid order can still be paid; whole hours are left out. It goes when the time is over. */
export function ClosesIn({ order, isAlone }: ClosesInProps) {
  const [isOver, setOver] = useState(false);
  const time = DateFunc.secondsBetween(DateFunc.now(), closesAt(order));
  if (isOver || time <= 0) return null;
  const format = (left: number) => {
    const time = `${Math.floor(left / 60) % 60}分${left % 60}秒`;
    return isAlone ? `剩${time}自动关闭` : `订单将于${time}后取消`;
  };
  return (
    <MbCountDown
      time={time}
      format={format}
      onEnd={() => setOver(true)}
      style={isAlone && { alignSelf: 'center' }}
      textStyle={{ color: dangerColor }}
    />
  );
}
