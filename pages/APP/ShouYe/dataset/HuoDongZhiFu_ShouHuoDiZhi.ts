import { audit, bool, entity, int, text } from '#/framework/data/entity';

/** 收货地址. One of several views of the same delivery addresses. */
export const b9Xjh7WB = entity('APP/ShouYe/HuoDongZhiFu_ShouHuoDiZhi', 'b9Xjh7WB', 'Biz', {
  id: 'b9Xjh7WBce2c126',
  primary: ['Fphone'],
  fields: {
    FGUID: text('FGUID', { required: true }),
    FNUMBER: text('单号'),
    Fconsignee: text('收货人', { required: true }),
    Faddress: text('详细地址', 200),
    Fphone: text('手机号', { required: true }),
    Ftag: text('标签'),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Fdefault: bool('是否默认'), // Drives the "默认" marks
    Fsort: int('排序'),
    ...audit('SYS_FOPERATOR'),
  },
});
