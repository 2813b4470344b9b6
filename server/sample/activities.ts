import { payFor } from '#/server/sample/purchases';
import { fen, type Scribe } from '#/server/sample/scribe';

/** opens, shop, goods, price, name, content */
const online: [opens: string | null, shop: string | null, goods: string | null, yuan: number, name: string, content: string, isPopup: boolean][] = [
  ['店铺', 'DP000001', null, 99, '三十天早睡打卡', '每晚十一点前打卡，三十天全勤，体验金全额退回钱包。', true],
  ['商品', 'DP000001', 'SP3101', 59, '一天一把坚果', '跟着日历吃三十天，记录下午四点的精神。', false],
  [null, null, null, 199, '八杯水计划', '一只带刻度的水杯，一张三十天的表。', false],
];

const rules = '<p>一、报名后次日开始，每天打卡一次。</p><p>二、累计三十次，体验金原路退回钱包。</p><p>三、请量力而行，身体不适时先休息。</p>';

/** name, place, days until it begins, price; the first 15 take sign-ups, the others are over. */
const offline: [name: string, city: string, county: string, place: string, days: number, yuan?: number][] = [
  ['春茶品鉴会', '上海市', '静安区', '康源健康生活馆二楼', 5],
  ['八段锦晨练', '上海市', '徐汇区', '滨江绿地东门', 7],
  ['周六茶课：看懂六大茶类', '上海市', '静安区', '康源健康生活馆一楼', 9, 39],
  ['亲子坚果烘焙', '上海市', '静安区', '康源健康生活馆二楼', 11, 59],
  ['老街药草散步', '杭州市', '上城区', '河坊街牌坊下', 12],
  ['银耳羹公开课', '杭州市', '上城区', '百草堂滋补铺', 14],
  ['城市慢跑五公里', '杭州市', '西湖区', '白堤入口', 16],
  ['给爸妈的手机课', '上海市', '静安区', '康源健康生活馆二楼', 18],
  ['花草茶搭配工作坊', '苏州市', '姑苏区', '平江路 31 号', 20, 49],
  ['养蜂人见面会', '苏州市', '姑苏区', '平江路 31 号', 22],
  ['办公室拉伸半小时', '上海市', '浦东新区', '张江路 665 号广场', 24],
  ['秋季徒步报名', '杭州市', '西湖区', '九溪公交站', 26, 20],
  ['睡眠主题读书会', '上海市', '徐汇区', '天平路书店', 28],
  ['家庭急救常识课', '上海市', '静安区', '社区活动中心', 30],
  ['会员年中茶话会', '上海市', '静安区', '康源健康生活馆', 35],
  ['立春煮茶', '上海市', '静安区', '康源健康生活馆一楼', -6],
  ['冬至包饺子', '上海市', '静安区', '康源健康生活馆二楼', -12],
  ['太极入门', '杭州市', '西湖区', '曲院风荷', -18],
  ['枸杞产地分享会', '杭州市', '上城区', '百草堂滋补铺', -25],
  ['护眼知识讲座', '上海市', '徐汇区', '社区图书馆', -33],
  ['果干手作课', '苏州市', '姑苏区', '平江路 31 号', -40, 39],
  ['重阳登高', '杭州市', '西湖区', '北高峰索道口', -52],
  ['中秋品蜜会', '上海市', '静安区', '康源健康生活馆一楼', -66],
  ['夏日凉茶铺', '苏州市', '姑苏区', '平江路 31 号', -90],
  ['新会员见面会', '上海市', '静安区', '康源健康生活馆', -120],
];
const joined = [0, 2, 4, 15, 17];

const provinces: Record<string, string> = { 上海市: '上海市', 杭州市: '浙江省', 苏州市: '江苏省' };

/** activity, state, check-ins, days ago */
const taken: [activity: number, state: string, checkIns: number, days: number][] = [
  [0, '已支付', 0, 1], [1, '已支付', 29, 31], [2, '已支付', 30, 33], [0, '已退还', 30, 62], [1, '未支付', 0, 0],
];

export function addActivities(scribe: Scribe) {
  const number = (index: number) => `HD${String(index + 1).padStart(6, '0')}`;
  online.forEach(([opens, shop, goods, yuan, name, content, is_popup], index) => {
    scribe.hand(null, scribe.at(70 - index)).insert('activity', {
      number: number(index), kind: '线上', name, content, rules, price: fen(yuan), opens, shop, goods, is_popup, share_text: `${name}，一起来吗？`,
      popup_picture: scribe.files('activities/popup'), content_picture: scribe.files(`activities/content-${index + 1}`),
      share_picture: scribe.files(`activities/share-${index + 1}`), goods_picture: scribe.files(`activities/share-${index + 1}`),
      service_picture: scribe.files('activities/service'),
    });
  });
  offline.forEach(([name, city, county, place, days, yuan = 0], index) => {
    const day = (from: number) => scribe.at(-days + from);
    scribe.hand(null, scribe.at(Math.max(-days, 0) + 20)).insert('activity', {
      number: number(index + online.length), kind: '线下', name, price: fen(yuan), organizer: '康源连锁', for_levels: '全部会员',
      province: provinces[city], city, county, place, popup_picture: scribe.files(`activities/poster-${index % 8 + 1}`),
      content: `<p>${name}，名额有限，先到先得。请提前十分钟签到，穿舒服的鞋。</p>`, rules: '<p>不能来请提前一天取消，把位置留给别人。</p>',
      starts_at: `${day(0).slice(0, 10)} 14:00:00`, ends_at: `${day(0).slice(0, 10)} 16:30:00`,
      signup_starts_at: `${scribe.at(Math.max(-days, 0) + 15).slice(0, 10)} 09:00:00`, signup_ends_at: `${day(1).slice(0, 10)} 18:00:00`,
    });
  });

  for (const [activity, state, check_ins, days] of taken) {
    const call = scribe.hand('u1', state === '未支付' ? scribe.ago(6) : scribe.at(days, '20:20'));
    const participation = call.number('participation');
    const price = fen(online[activity][3]);
    const home = call.row('select consignee, phone, province, city, county, street from address where owner = :member and is_default');
    const payment = state === '未支付' ? null : payFor(call, '活动', participation, price, '微信').payment;
    call.insert('participation', {
      number: participation, activity: number(activity), ...home, price, pay_way: '微信', payment, paid_at: payment && call.now, state, check_ins,
      first_check_in: check_ins ? scribe.at(days - 1, '22:40') : null,
    });
    if (state === '已退还') scribe.hand('u1', scribe.at(days - 31, '10:00')).insert('ledger', { reason: '活动', source: participation, unit: 'fen', amount: price });
  }
  for (const index of joined) {
    const call = scribe.hand('u1', scribe.at(offline[index][4] < 0 ? 3 - offline[index][4] : 1, '12:45'));
    call.insert('participation', { number: call.number('participation'), activity: number(index + online.length), state: '已报名' });
  }
  for (let member = 1; member <= 12; member++) {
    const call = scribe.hand(`f${member}`, scribe.at(2, `13:${10 + member}`));
    call.insert('participation', { number: call.number('participation'), activity: number(online.length + member % 3), state: '已报名' });
  }
}
