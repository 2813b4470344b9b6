import { audit, entity, text } from '#/framework/data/entity';

/** 举报原因: texts to choose from */
export const ComplaintReasons = entity('APP/GeRenZhongXin/LiaoTianTouSu/LiaoTianTouSu', 'ARVwSgX8', 'Sql', {
  primary: ['Freason'],
  fields: {
    Freason: text('举报原因', 13),
  },
});

/** 聊天投诉: what members complain of in the chat */
export const ChatComplaints = entity('APP/GeRenZhongXin/LiaoTianTouSu/LiaoTianTouSu', 'UVfdVMHJ', 'Biz', {
  primary: ['FGUID', 'SYS_FOPERATOR'],
  sortFields: ['FGUID'],
  fields: {
    FGUID: text('序号', { required: true, default: 'guid' }),
    FchatId: text('聊天ID'),
    Fcontent: text('内容'), // the chosen reason
    FchatMsg: text('聊天信息', 2000),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});
