import { page } from '#/framework/runtime/page/MbComponent';
import { Nothing } from '#/pages/shared/layout/Nothing';

/** Stands in a cart without goods. */
export default page({
  render: () => (
    <Nothing picture={require('#/app/resource/emptybg_shoppingCar.png')}>购物车空空如也,快去逛逛吧~</Nothing>
  ),
});
