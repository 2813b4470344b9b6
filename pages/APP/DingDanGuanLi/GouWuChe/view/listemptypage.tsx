import { page } from '#/framework/runtime/page/MbComponent';
import { EmptyList } from '#/pages/shared/EmptyList';

/** Stands in a cart without goods. */
export default page({
  look: { pageBackgroundColor: 'transparent' },
  render: () => (
    <EmptyList picture={require('#/app/resource/emptybg_shoppingCar.png')}>购物车空空如也,快去逛逛吧~</EmptyList>
  ),
});
