import type { Collection } from '#/framework/data/Collection';
import { keepPictures } from '#/pages/shared/shops/keepPictures';

/** Whether the shop has its logo, once that has arrived. */
export async function hasLogo(shops: Collection) {
  await keepPictures(shops, 'Flogo');
  return !!shops.data[0]?.Flogo;
}
