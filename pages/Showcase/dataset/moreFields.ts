import type { FieldDeclarations } from '#/framework/data/fields';
import { Regions } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/ShengShiXianShuXing';
import { teas } from './teas';

const levels = [
  { code: '1', name: '特级' },
  { code: '2', name: '一级' },
  { code: '3', name: '二级' },
];

/** Fields beside those of the report. They show what fields can do, and are not saved. */
export const moreFields: FieldDeclarations = {
  Fface: { label: '头像' },
  Fteas: {
    label: '茶叶',
    lookup: {
      returnFields: { Fteas: 'name' },
      rows: teas,
      searchFields: [{ name: 'name', label: '名称' }],
      multiSelect: true,
    },
  },
  Flevel: { label: '等级', lookup: { returnFields: { Flevel: 'code' }, label: 'name', rows: levels, popType: 'dropDown' } },
  // The field keeps the number of the region, and shows its name.
  Fregion: { label: '产地', tree: { model: Regions, id: 'FNUMBER', pid: 'Fpid', label: 'Fname', value: 'FNUMBER' } },
  Fperiod: { label: '期间' },
  Fplace: { label: '位置' },
  Faddress: { label: '地址' },
  Fagree: { label: '联系', dbtype: 'dbBoolean' },
  Fliking: { label: '喜爱', dbtype: 'dbDouble' },
  Ffiles: { label: '附件' },
  Fsamples: { label: '样张' },
  Fdone: { label: '完成', dbtype: 'dbDouble', default: { value: 0.65 } },
};
