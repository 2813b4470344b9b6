import { callUnit } from '#/pages/shared/callUnit';

export interface Goods {
  goodsId: string;
  shopId: string;
}

/** 'add' puts more of the goods into the cart; 'update' says how many there are, and 0 takes them out. */
export const changeCart = (dotype: 'add' | 'update', { goodsId, shopId }: Goods, amount: number) =>
  callUnit('DingDanGuanLi/GouWuChe/GouWuChe', 1, { dotype, Fid: goodsId, FshopId: shopId, Famount: amount });
