/*
 * Lists the member's posts, switches the member to one of them, and builds the menu of the
 * application centre. The post list gives out ids as fbzid, and the switch looks up its bzid among
 * the same ids. The menu does not touch the database: it joins the fixed functions with one entry
 * for each flow.
 */
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { flows } from '#/server/sample/flows';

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

/** The kinds of requests that members can make, for others to decide. */
const requests = Object.entries(flows).map(([path, { title }]) => ({ group: '办公', name: title, frestype: 'flow', fresurl: path }));

export const operations = {
  '/sys/user/detail-list': bar((call) => ({
    dataPack: call.rows(
      `select id fbzid, company_name forgname, department_name fdeptname, role_name frolename
       from post where owner = :member order by written`,
    ),
  })),

  '/sys/user/switch-bz': bar((call, { bzid }) => {
    // The condition on the owner makes a post of somebody else look like one that does not exist.
    // Only bzid is passed, since call itself supplies :member.
    const post = call.row('select * from post where owner = :member and id = :bzid', { bzid });
    if (!post) throw refuse('岗位不存在');
    // The member row holds copies of these columns, so they have to change together with the post.
    const { department, department_name, company, company_name } = post;
    const { guid } = call.row('select guid from member where id = :member');
    call.update('member', guid, { post: bzid, department, department_name, company, company_name });
  }),

  '/login/user/menu': bar(() => {
    const entries = [
      ...functions.map(([group, name, func]) => ({ group, name, frestype: 'func', fresurl: `/pelv/APP/${func}.func` })),
      ...requests,
    ];
    // A Set keeps the order of first appearance, so 商城 gets forder 1, 我的 2 and the requests' 办公 3.
    const groups = [...new Set(entries.map(({ group }) => group))];
    // Names serve as ids, and frespguid ties an entry to its group, so two entries must not share
    // a name. The entries are numbered across groups: 意见反馈 is 8 and the first request 9.
    return {
      dataPack: [
        ...groups.map((group, index) => ({ fresguid: group, fresname: group, frestype: 'dir', forder: index + 1 })),
        ...entries.map(({ group, name, ...entry }, index) => ({
          fresguid: name, frespguid: group, fresname: name, forder: index + 1, ...entry,
        })),
      ],
    };
  }),
};
