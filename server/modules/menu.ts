/*
 * Answers a signed-in member's menu as one flat list, first the groups and then their functions,
 * each function pointing to its group by frespguid.
 */
import { bar } from '#/server/core/operation';

/** The functions that the application centre offers: group, name, func. */
const functions = [
  ['商城', '购物车', 'DingDanGuanLi/GouWuChe/func/GouWuChe'],
  ['商城', '我的订单', 'DingDanGuanLi/WoDeDingDan/func/WoDeDingDan'],
  ['商城', '申请售后', 'DingDanGuanLi/DingDanShouHou/func/DingDanShouHou'],
  ['我的', '我的收藏', 'GeRenZhongXin/GeRenZhongXin/func/WoDeShouCang'],
  ['我的', '我的足迹', 'GeRenZhongXin/GeRenZhongXin/func/WoDeZuJi'],
  ['我的', '我的钱包', 'GeRenZhongXin/WoDeQianBao/func/WoDeQianBao'],
  ['我的', '礼品卡', 'GeRenZhongXin/LiPinKa/func/LiPinKa'],
  ['我的', '意见反馈', 'GeRenZhongXin/GeRenZhongXin/func/YiJianFanKui'],
];

/**
 * Names serve as ids too, so no function may share its name with another or with a group.
 */
export const operations = {
  '/login/user/menu': bar(() => {
    // A Set keeps the order of first appearance, so 商城 is 1 and 我的 is 2. Functions are numbered
    // across groups: 我的收藏 is 4.
    const groups = [...new Set(functions.map(([group]) => group))];
    return {
      dataPack: [
        ...groups.map((group, index) => ({ fresguid: group, fresname: group, frestype: 'dir', forder: index + 1 })),
        ...functions.map(([group, name, func], index) => ({
          fresguid: name, frespguid: group, fresname: name, forder: index + 1,
          frestype: 'func', fresurl: `/pelv/APP/${func}.func`,
        })),
      ],
    };
  }),
};
