import { bool, datetime, double, entity, int, longText, text } from '#/framework/data/entity';

/** 试用报告: what a member found out about goods. It has every kind of field. */
export const TrialReport = entity('Showcase/TrialReport', 'TrialReport', 'Biz', {
  id: 'TrialReport',
  primary: ['FGUID'],
  fields: {
    FGUID: text('FGUID', { required: true, default: 'guid' }),
    Fcover: text('封面', 500),
    Ftitle: text('标题', { required: true }),
    Fphone: text('手机号'),
    Fcode: text('溯源码', 200),
    Fgoods: text('商品', { required: true }),
    FgoodsId: text('商品ID'),
    Ftype: text('栏目'),
    Fprovince: text('省'),
    Fcity: text('市'),
    Fcounty: text('购买地区', 200),
    Fday: datetime('开始日期'),
    Ftime: text('提醒时间'),
    Fprice: double('花费'),
    Famount: int('每日用量', { default: { value: 1 } }),
    Feffect: text('效果'),
    Ftag: text('感受', 200),
    Fscore: int('评分'),
    Fnote: text('一句话', 200), // A hundred Chinese characters, as the form permits.
    Fimg: text('照片', 2000),
    Fvoice: text('录音', 500),
    FcontentHtml: longText('正文'),
    Fshow: bool('公开'),
  },
});
