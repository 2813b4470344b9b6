import { fen, type Scribe } from '#/server/sample/scribe';

const enterprises: [number: string, owner: string | null, name: string, code: string, person: string, open: boolean][] = [
  ['QY001', null, '康源连锁', '91350000MA0001', '李明', true],
  ['QY002', null, '百草堂', '91310000MA0002', '沈文华', true],
  ['QY100', 'u7', '吴刚健康用品店', '92320000MA0100', '吴刚', false],
];

/** A join allows shops under the enterprise once it is 已通过. */
const joins: [owner: string, enterprise: string, state: string, note: string | null][] = [
  ['u2', 'QY001', '已通过', '欢迎加入'],
  ['u5', 'QY002', '已通过', '资料齐全'],
  ['u5', 'QY001', '已通过', '总部门店'],
  ['u6', 'QY001', '已通过', '资料齐全'],
  ['u7', 'QY001', '已拒绝', '资料不全'],
];

type Shop = [
  id: string, owner: string, enterprise: string, kind: string, name: string, state: string, note: string | null, address: string[],
  more?: Record<string, any>,
];

const shops: Shop[] = [
  ['DP000001', 'u5', 'QY001', '自营', '康源健康生活馆', '启用', '欢迎开业', ['上海市', '上海市', '静安区', '南京西路 1266 号一层'], {
    is_main: true, introduction: '一楼喝茶，二楼看书。茶、蜂蜜和坚果都可以先尝再买，周六下午有茶课。',
  }],
  ['DP000002', 'u5', 'QY002', '加盟', '百草堂滋补铺', '启用', '欢迎开业', ['浙江省', '杭州市', '上城区', '河坊街 88 号'], {
    is_main: true, introduction: '老街上的小铺，枸杞、银耳、莲子一罐一罐自己挑。懂的人慢慢选，不懂的人我们慢慢讲。',
  }],
  ['DP000003', 'u6', 'QY001', '加盟', '山野集·安和店', '启用', '欢迎开业', ['江苏省', '苏州市', '姑苏区', '平江路 31 号'], {
    introduction: '山里来的干果花草，加上家里用得着的护理小物。门口有长椅，走累了来坐坐。', deposit: fen(5000),
  }],
  ['DP000004', 'u6', 'QY001', '加盟', '山野集·园区店', '审核中', null, ['江苏省', '苏州市', '虎丘区', '狮山路 199 号']],
  ['DP000005', 'u6', 'QY001', '加盟', '山野集·古镇店', '通过', '请缴纳保证金后开业', ['江苏省', '苏州市', '吴江区', '新填街 12 号'], {
    deposit: fen(5000),
  }],
  ['DP000006', 'u6', 'QY001', '加盟', '山野集·湖畔店', '不通过', '地址不清', ['江苏省', '无锡市', '滨湖区', '湖边']],
  ['DP000007', 'u6', 'QY001', '加盟', '山野集·老街店', '关闭', '租约到期，暂停营业', ['江苏省', '常州市', '天宁区', '青果巷 7 号'], { deposit: fen(5000) }],
  ['DP000008', 'u2', 'QY001', '加盟', '李四的茶铺', '不通过', '请补充门头照片', ['福建省', '福州市', '鼓楼区', '三坊七巷 20 号']],
  ['DP000009', 'u7', 'QY100', '自营', '吴刚健康用品店', '不通过', '执照过期', ['江苏省', '南京市', '鼓楼区', '中山北路 101 号']],
];

/** Accounts of the bank wallet; the last column is who has bound it. */
const accounts: [id: string, kind: string, key: string, name: string, phone: string, boundBy: string | null][] = [
  ['ZH80010001', '1', 'GR10001', '张三', '13800138000', 'u1'],
  ['ZH80010002', '1', 'GR10002', '张三（备用）', '13800138000', null],
  ['ZH80010003', '2', 'QY10003', '三人行商贸有限公司', '13800138000', null],
  ['ZH80050001', '2', 'QY50001', '康源连锁', '13800138005', 'u5'],
  ['ZH80060001', '1', 'GR60001', '周琳', '13800138006', 'u6'],
  ['ZH80060002', '2', 'QY60002', '山野集食品商行', '13800138006', null],
];

export function addShops(scribe: Scribe) {
  const opened = scribe.at(600, '09:00');
  for (const [number, owner, name, credit_code, legal_person, open_to_franchise] of enterprises) {
    scribe.write('enterprise', owner, opened, {
      number, name, credit_code, legal_person, open_to_franchise, document_type: '身份证',
      licence: scribe.files('papers/licence papers/licence-copy papers/permit'),
      document_front: scribe.files('papers/front'), document_back: scribe.files('papers/back'),
    });
  }
  for (const [owner, enterprise, state, review_note] of joins) {
    scribe.write('franchise_join', owner, scribe.at(500, '10:20'), {
      enterprise, state, review_note, reviewer: '李明', reviewed_at: scribe.at(498, '15:00'),
    });
  }
  for (const [id, kind, relation_key, name, phone, boundBy] of accounts) {
    scribe.write('wallet_account', boundBy, scribe.at(450, '11:00'), { id, kind, relation_key, name, phone, status: '3' });
  }
  shops.forEach(([id, owner, enterprise, kind, name, state, review_note, [province, city, county, street], more = {}], index) => {
    const days = index < 3 ? 480 - index * 40 : 60 - index * 4;
    const { phone, account } = scribe.hand(owner).row(
      'select phone, (select id from wallet_account where owner = :member) account from member where id = :member',
    );
    const reviewed = state !== '审核中' && { reviewer: '李明', reviewed_at: scribe.at(days - 2, '17:30') };
    const hasOpened = state === '启用' || state === '关闭';
    scribe.write('shop', owner, scribe.at(days, '14:00'), {
      id, enterprise, kind, name, size: '标准店', model: 'M1', logo: scribe.files(`shops/${id}`) ?? scribe.files('shops/DP000003'), phone,
      opens_at: '2020-01-01 09:00:00', closes_at: '2020-01-01 21:00:00', province, city, county, street, state, review_note,
      referrer_phone: kind === '加盟' ? '13800138005' : null, ...reviewed,
      ...(hasOpened && { account, deposit_paid_at: more.deposit && scribe.at(days - 3) }), ...more,
    });
  });
}
