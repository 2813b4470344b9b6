import { bool, int, text } from '#/framework/data/entity';

/** The fields that every view of the delivery addresses shows. */
export const address = {
  FGUID: text('FGUID', { required: true }),
  FNUMBER: text('单号'),
  Fconsignee: text('收货人', { required: true }),
  Fprovince: text('省', 100),
  Fcity: text('市', 100),
  Fcounty: text('区县', 200), // Name, not number, as province and city
  Fphone: text('手机号', { required: true }),
  Faddress: text('详细地址', 200),
  Ftag: text('标签'),
  Fdefault: bool('是否默认'),
  Fsort: int('排序'),
};
