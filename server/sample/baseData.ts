/*
 * Writes the data that the rest of the samples can build on: lists of choices, shop sizes, member
 * levels and notices. Choices of every list share one table and are told apart by the list's name.
 * Array order carries meaning here, as it becomes the sort order of choices and the grade of
 * levels.
 */
import { fen, type Scribe } from '#/server/sample/scribe';

/**
 * The entries are split at spaces, so a name must not contain one.
 */
const choices: Record<string, string> = {
  取消原因: '不想要了 地址填错了 重复下单 价格有变化 发货太慢',
  退款原因: '不想要了 拍错了 包装破损 与描述不符 日期不新鲜',
  举报原因: '垃圾广告 言语辱骂 虚假信息 诱导交易 其他',
  资讯分类: '营养 睡眠 健康 养生',
  健康分类: '饮食 养生 运动',
  证件类型: '身份证 护照 港澳居民居住证',
  评价类型: '很新鲜 价格便宜 分量十足 味道好 包装精美 真材实料 日期新鲜',
};

/** Sizes of shops: shelf places and 3D model. */
const sizes: [name: string, amount: number, value: string][] = [['标准店', 120, 'M1'], ['旗舰店', 360, 'M2']];

/** name, price factor, boxes a month, what members may expect */
export const levels: [name: string, factor: number, boxes: number, threshold: number, rights: string][] = [
  ['白银会员', 0.95, 3, 10000, '商品 95 折、每月三份礼盒、生日礼、专属客服'],
  ['黄金会员', 0.92, 4, 20000, '商品 92 折、每月四份礼盒、生日礼、专属客服、线下活动优先'],
  ['白金会员', 0.9, 5, 30000, '商品 9 折、每月五份礼盒、生日礼、专属客服、线下活动优先、年度茶会'],
];

const notices: [days: number, title: string, text: string][] = [
  [0, '本周六茶课开放报名', '看懂六大茶类，名额二十位，在活动中心报名。'],
  [1, '团购节进行中', '二十五款好物同时开团，成团后四十八小时内发货。'],
  [3, '部分地区物流延迟', '受降雨影响，西南方向的包裹可能晚到一至两天。'],
  [5, '新品上架：冻干柠檬片', '整只黄柠檬切片，泡水、煮鱼都合适。'],
  [8, '会员礼盒更新', '本月新增早餐礼盒和山珍礼盒，记得领取。'],
  [12, '发票可以合并开了', '多张订单勾选后一次申请，电子发票发到邮箱。'],
  [16, '温馨提示', '客服不会向您索要短信验证码和支付密码。'],
  [21, '门店营业时间', '南京西路店周末延长到晚上十点。'],
  [27, '春茶到货', '明前龙井、碧螺春已经到仓，按下单顺序发出。'],
  [34, '隐私条款更新', '新增了账号注销的说明，可在设置中查看。'],
];

export function addBaseData(scribe: Scribe) {
  // Lies further back than the 720 days of the oldest sample coupons.
  const begin = scribe.at(800);
  // Sort is stored from 1 while the callers pass positions from 0. The fields in more come last
  // and would win over those before them.
  const choice = (list: string, name: string, sort: number, more: Record<string, any>) =>
    scribe.write('choice', null, begin, { list, name, sort: sort + 1, ...more });
  for (const [list, names] of Object.entries(choices)) {
    names.split(' ').forEach((name, index) => choice(list, name, index, { value: name }));
  }
  sizes.forEach(([name, amount, value], index) => choice('店铺规格', name, index, { amount, value }));
  // The position makes the grade, which also goes into the number and the picture names: the
  // second level is grade 2, DJ002, with card-2 and badge-2. A new level therefore belongs at the
  // end and needs both pictures. The threshold is given in yuan and converted by fen.
  levels.forEach(([name, factor, boxes, threshold, rights], index) => {
    const grade = index + 1;
    scribe.write('level', null, begin, {
      grade, number: `DJ00${grade}`, name, threshold: fen(threshold), factor, boxes, rights,
      home_picture: scribe.files(`levels/card-${grade}`), card_picture: scribe.files(`levels/badge-${grade}`),
    });
  });
  for (const [days, title, text] of notices) {
    const day = scribe.at(days, '09:00');
    scribe.write('notice', null, day, { title, day, text });
  }
}
