import { entity, fullAudit, int, text } from '#/framework/data/entity';

/** 店铺规格: kinds of shops, with shelves and 3D model */
export const StoreTypes = entity('HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/DianPuGuiGe', 'fdywhmWF', 'Biz', {
  id: 'fdywhmWFb938b6d',
  primary: ['Fname'],
  returnTotal: true,
  fields: {
    Fname: text('店铺规格', { required: true }),
    Fcount: int('货架数量'),
    FGUID: text('序号'),
    F3DModelID: text('3D模型ID'),
    ...fullAudit,
  },
});
