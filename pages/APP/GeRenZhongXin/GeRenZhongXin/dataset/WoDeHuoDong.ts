import { double, entity, int, text } from '#/framework/data/entity';

/** 我的活动: online activities that the member takes part in, with check-ins */
export const MyActivities = entity('APP/GeRenZhongXin/GeRenZhongXin/WoDeHuoDong', 'O9PjyZJP', 'Sql', {
  primary: ['FactivitiesNum', 'sys_foperator'],
  fields: {
    FactivitiesNum: text('活动单号'), // number of the activity order
    Fcount: int('累计打卡'), // check-ins counted so far; empty counts as 0; raised by the back office
    FstartTime: text('首次打卡时间', 10),
    Fmoney: double('体验金额', 22), // trial money
    Fname: text('活动名称', 200),
    sys_foperator: text('制单人'), // lower case in this model
    Fstate: text('支付状态', 3),
    FGUID: text('FGUID'),
    Fimg3: text('分享图片', 500), // path, attachment reference or full address
  },
});
