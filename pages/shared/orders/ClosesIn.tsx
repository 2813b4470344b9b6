import { useState } from 'react';
import { dangerColor } from '#/app/colors';
import { MbCountDown } from '#/framework/components';
import { DateFunc } from '#/framework/core/values/DateFunc';

interface ClosesInProps {
  /** When the order closes if nobody pays. */
  deadline?: string | null;
  /** Whole hours are left out. */
  text: (minutes: number, seconds: number) => string;
}

/** How long an order can still be paid. It goes when the time is over. */
export function ClosesIn({ deadline, text }: ClosesInProps) {
  const [isOver, setOver] = useState(false);
  if (isOver) return null;
  return (
    <MbCountDown
      time={DateFunc.secondsBetween(DateFunc.now(), deadline)}
      format={(left) => text(Math.floor(left / 60) % 60, left % 60)}
      onEnd={() => setOver(true)}
      textStyle={{ color: dangerColor }}
    />
  );
}
