import { Nothing } from '#/pages/shared/layout/Nothing';

/** Stands in lists without gift cards. `buy` is the push node to where they are bought. */
export const NoCards = ({ buy }: { buy: string }) => (
  <Nothing picture={require('#/app/resource/gift_empty.png')} button={{ title: '去购买', push: buy }}>
    暂无礼品卡
  </Nothing>
);
