/*
 * Fills the sample data with online and offline activities and with the members who take part.
 * Both kinds share one run of numbers, online first, and participations refer to activities by
 * that number. For u1 it also plays through the stages of an online activity: unpaid, paid, and
 * refunded to the ledger. The members must exist beforehand, and so must u1's default address if
 * his participations are to carry one.
 */
import { payFor } from '#/server/sample/purchases';
import { fen, type Scribe } from '#/server/sample/scribe';

/** The first one pops up on the home page. */
const online: [name: string, content: string, yuan: number, opens: Record<string, string>][] = [
  ['三十天早睡打卡', '每晚十一点前打卡，三十天全勤，体验金全额退回钱包。', 99, { opens: '店铺', shop: 'DP000001' }],
  ['一天一把坚果', '跟着日历吃三十天，记录下午四点的精神。', 59, { opens: '商品', shop: 'DP000001', goods: 'SP3101' }],
  ['八杯水计划', '一只带刻度的水杯，一张三十天的表。', 199, {}],
];

const rules = `<p>一、报名后次日开始，每天打卡一次。</p><p>二、累计三十次，体验金原路退回钱包。</p><p>三、请量力而行，身体不适时先休息。</p>
  <p>报名后未支付的，可在<a href="/?open=WoDeHuoDong">我的活动</a>里继续支付。</p>`;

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
/**
 * Positions in offline, not activity numbers: 0, 2 and 4 are still to come, 15 and 17 are over.
 */
const joined = [0, 2, 4, 15, 17];

/**
 * A city used in offline needs an entry here, or its activity is written without a province.
 */
const provinces: Record<string, string> = { 上海市: '上海市', 杭州市: '浙江省', 苏州市: '江苏省' };

/** activity, state, check-ins, days ago */
const taken: [activity: number, state: string, checkIns: number, days: number][] = [
  [0, '已支付', 0, 1], [1, '已支付', 29, 31], [2, '已支付', 30, 33], [0, '已退还', 30, 62], [1, '未支付', 0, 0],
];

/**
 * Position 0 gives HD000001. Offline positions must be raised by online.length first, so the first
 * offline activity is HD000004.
 */
const number = (index: number) => `HD${String(index + 1).padStart(6, '0')}`;

export function addActivities(scribe: Scribe) {
  // The spread of opens brings in the fields that say what the activity leads to; the empty object
  // of the third adds none. The share picture serves as goods picture as well.
  online.forEach(([name, content, yuan, opens], index) => {
    const picture = (kind: string) => scribe.files(`activities/${kind}`);
    const share = picture(`share-${index + 1}`);
    scribe.write('activity', null, scribe.at(70 - index), {
      number: number(index), kind: '线上', name, content, rules, price: fen(yuan), ...opens, is_popup: index === 0,
      share_text: `${name}，一起来吗？`, popup_picture: picture('popup'), content_picture: picture(`content-${index + 1}`),
      share_picture: share, goods_picture: share, service_picture: picture('service'),
    });
  });
  offline.forEach(([name, city, county, place, days, yuan = 0], index) => {
    // Gives the date that lies the given number of days before the event. With days = 5, day(0) is
    // at(-5), five days ahead, and day(1) is at(-4), when sign-up closes.
    const day = (before: number) => scribe.at(before - days).slice(0, 10);
    // Keeps the order of announcement, sign-up and event for past ones too. An activity to come
    // was announced 20 days ago; one with days = -6 was announced 26 days ago, 20 days before it
    // took place. Sign-up opens five days after the announcement.
    const announced = Math.max(-days, 0) + 20;
    scribe.write('activity', null, scribe.at(announced), {
      number: number(index + online.length), kind: '线下', name, price: fen(yuan), organizer: '康源连锁', for_levels: '全部会员',
      province: provinces[city], city, county, place, popup_picture: scribe.files(`activities/poster-${index % 8 + 1}`),
      content: `<p>${name}，名额有限，先到先得。请提前十分钟签到，穿舒服的鞋。</p>`, rules: '<p>不能来请提前一天取消，把位置留给别人。</p>',
      starts_at: `${day(0)} 14:00:00`, ends_at: `${day(0)} 16:30:00`,
      signup_starts_at: scribe.at(announced - 5, '09:00'), signup_ends_at: `${day(1)} 18:00:00`,
    });
  });

  const home = scribe.hand('u1').row(
    'select consignee, phone, province, city, county, street from address where owner = :member and is_default',
  );
  // The index points into online, whose price is used again here, so the participation, the
  // payment and the refund agree on the amount.
  for (const [activity, state, check_ins, days] of taken) {
    const time = state === '未支付' ? scribe.ago(6) : scribe.at(days, '20:20');
    const price = fen(online[activity][2]);
    // Check-ins begin the day after sign-up; without any, the date stays null.
    const first_check_in = check_ins ? scribe.at(days - 1, '22:40') : null;
    const participation = scribe.write('participation', 'u1', time, {
      activity: number(activity), ...home, price, pay_way: '微信', state, check_ins, first_check_in,
    });
    if (state === '未支付') continue;
    // The participation has to be written first, because the payment names it as its source. The
    // payment's number is then put back into the participation.
    const { payment } = payFor(scribe, 'u1', time, '活动', participation, price, '微信');
    scribe.hand('u1', time).run('update participation set payment = :payment, paid_at = :now where number = :participation', {
      payment, participation,
    });
    if (state !== '已退还') continue;
    // For the entry of 62 days ago, thirty daily check-ins run from 61 to 32 days ago, and the
    // refund follows 31 days ago.
    scribe.write('ledger', 'u1', scribe.at(days - 31), { reason: '活动', source: participation, unit: 'fen', amount: price });
  }

  const signUp = (owner: string, index: number, time: string) =>
    scribe.write('participation', owner, time, { activity: number(online.length + index), state: '已报名' });
  // Signs up three days before the event, but at least one day ago so that the time is never in
  // the future. Days = 5 gives max(-2, 1) = 1; days = -6 gives 9.
  for (const index of joined) signUp('u1', index, scribe.at(Math.max(3 - offline[index][4], 1), '12:45'));
  // The remainder spreads f1 to f12 evenly over the first three offline activities, four to each.
  // The minutes run from 11 to 22 and so keep two digits.
  for (let member = 1; member <= 12; member++) signUp(`f${member}`, member % 3, scribe.at(2, `13:${10 + member}`));
}
