import { onSale, ownPrice } from './rules';
import { columnsOf } from './schema';

/**
 * The SQL of computed entity fields, alike for all views. Plain columns need no entry: the tables say which fields they
 * feed. In these texts `it` is the row and {Fxx} another field of it.
 */
type Fields = Record<string, string>;

const firstPicture = 'picture({Fimg1}, {Fimg})';
/** A number as a text without closing zeros: pages write their own numbers so. */
const asText = (amount: string) => `iif(${amount} is null, null, printf('%.15g', ${amount}))`;
const minutes = 'substr({SYS_FWRITETIME}, 1, 16)';
const region = "nullif(concat_ws('/', {Fprovince}, {Fcity}, {Fcounty}), '')";
const ofOwner = (column: string) => `(select ${column} from member where id = it.owner)`;

const everywhere: Fields = {
  SQ_FimgUrl: firstPicture, SQ_Fimg: firstPicture, SQ_img: firstPicture,
  sql_img: '{Fimg}',
  SQ_Fmoney: asText('{Fmoney}'), sql_money: asText('{Fmoney}'), DISCOUNTMONEY: asText('{Fmoney3}'),
  SQ_freight: `iif({FexpressAmount} > 0, ${asText('{FexpressAmount}')}, '免运费')`,
  SQ_Fsort: 'coalesce({Fsort}, 0)',
  sql_time: minutes, sql_tiem: minutes, SQ_FTIME: minutes, SQ_FWRITETIME: minutes, SQ_FD2: 'substr({FD2}, 1, 16)',
  sql_YXQ: 'substr({FendTime}, 1, 10)', sql_yxks: 'substr({FstartTime}, 1, 10)',
  SQ_Fexpire: 'substr({FmemberEndTime}, 1, 10)', sql_effectiveTime: 'substr({FmemberEndTime}, 1, 10)',
  sql_address: region, Sql_area: region, sqlCity: region,
  sql_operator: ':member', sql_userid: ':member',

  SYS_FOPERATORNAME: ofOwner('name'), SYS_FOPERATORBZ: ofOwner('post'),
  SYS_FORGID: ofOwner('department'), SYS_FORGNAME: ofOwner('department_name'),
  SYS_FCOMPANY: ofOwner('company'), SYS_FCOMPANYNAME: ofOwner('company_name'),
  SYS_FEDITOR: 'it.owner', SYS_FEDITORNAME: ofOwner('name'),
};

const payWays = `(select nullif(concat_ws('+', iif(it.wallet_part > 0, '余额支付', null),
  case when it.online_part > 0 then case channel when '0' then '微信支付' when '1' then '支付宝支付' end end), '')
  from payment where number = it.payment)`;

const ofDesign = (column: string) => `(select ${column} from card_design where number = it.design)`;

const orZero = (column: string) => `coalesce(it.${column}, 0)`;

const member: Fields = {
  SYS_FOPERATOR: 'it.id',
  FtradePwd: "iif(it.payment_password is null, null, '1')", // Says only that there is a password, which never leaves the server.
  Fdiscount: 'coalesce((select factor from level where grade = it.level), 1)',
  Famount: '(select boxes from level where grade = it.level)',
  FinstallmentMember: 'it.instalment_plan is not null',
  // Months of the membership that are paid; a card paid at once counts as all of them.
  sql_periods: `iif(it.instalment_plan is null, iif(it.level > 0, 24, 0),
    (select count(*) from instalment where plan = it.instalment_plan and paid_at is not null))`,
};

const byTable: Record<string, Fields> = {
  member,
  wallet: {
    ...member,
    Fmoney1: 'it.balance / 100.0', Fmoney2: 'it.recharged / 100.0', Fmoney3: 'it.spent / 100.0', Fpoints: 'it.points',
  },
  level: {
    Flevel: 'it.grade',
    // A guest has reached no level.
    sql_type: `coalesce((select case when level = it.grade then '当前等级' when level > it.grade then '已达到' end
      from member where id = :member), '未达到')`,
  },
  wallet_account: { sql_type: "case it.kind when '1' then '个人账户' when '2' then '企业账户' end" },
  goods: {
    FgoodsId: 'it.id',
    SQ_Famount: 'coalesce((select quantity from cart_line where owner = :member and goods = it.id), 0)',
    Ffreight: 'coalesce(it.freight, 0) = 0',
    Fstate: `iif(${onSale}, '已上架', '已下架')`, // Nothing is sold in a closed shop.
  },
  cart_line: {
    FshopId: '(select shop from goods where id = it.goods)',
    Fmoney: `it.quantity * (select ${ownPrice('sold')} from goods sold where sold.id = it.goods)`,
    Fmoney1: 'it.quantity * (select price from goods where id = it.goods) / 100.0',
  },
  shop: {
    SQ_FimgUrl: 'picture({Flogo})',
    SYS_FCOMPANYNAME: '(select name from enterprise where number = it.enterprise)',
  },
  gift_card: {
    Fname: ofDesign('name'), Ftype: ofDesign('theme'), Fimg: ofDesign('picture'),
    FuserPhone: '(select phone from member where id = it.recipient)',
  },
  mark: { FshopId: '(select shop from goods where id = it.target)' },
  article: {
    Fid: 'it.number',
    sum: "(select count(*) from mark where target = it.number and act = '收藏')",
    wzsum: "(select count(*) from mark where target = it.number and act = '点赞')",
    plsum: '(select count(*) from comment where article = it.number and shown and not deleted)',
  },
  comment: {
    Fauthor: '(select owner from article where number = it.article)',
    Flikes: "(select count(*) from mark where target = it.number and act = '点赞')",
  },
  goods_order: {
    // Fmoney is what the buyer pays, Fmoney3 the sum of all discounts.
    Fmoney: `(it.goods_money + ${orZero('freight')} - ${orZero('coupon_money')} - ${orZero('points_money')}) / 100.0`,
    Fmoney3: `(it.goods_full - it.goods_money + ${orZero('coupon_money')} + ${orZero('points_money')}) / 100.0`,
    sqlFstate: `case iif(it.state = 6, it.state_before, it.state) when 1 then '等待付款' when 2 then '等待发货'
      when 3 then '等待收货' when 4 then '已完成' when 7 then '退款成功' else '已取消' end`,
    sql_over: "iif(it.closes_at > :now, '1', '0')",
    sql_yxtype: "iif(it.group_buy is null, null, 'TGFB')",
    FexpressNumber: '(select min(number) from parcel where order_number = it.number)',
    FcouponsType: '(select kind from coupon_claim where number = it.coupon_claim)',
    FcouponsMoneyText: '(select instructions from coupon_claim where number = it.coupon_claim)',
    Fgift: 'it.gift_span is not null',
    java_payType: payWays,
  },
  order_line: {
    FshopId: '(select shop from goods_order where number = it.order_number)',
    // In an order, goods cost what is paid for them. Pages that strike the usual price beside it ask for that one.
    Fprice: 'it.unit_paid / 100.0', Fmoney: 'it.unit_paid / 100.0',
    SQ_FgoodsMoney: asText('it.unit_paid / 100.0'),
  },
};

/** The table behind a name: the wallet is the member with the ledger's sums. */
export const baseTable = (name: string) => (name === 'wallet' ? 'member' : name);

export const factsOf = (table: string) => columnsOf(baseTable(table));

/** The column that an entity field is stored in. */
export const storedIn = (table: string, field: string) =>
  Object.entries(factsOf(table)).find(([, { fields }]) => fields.includes(field));

/** Puts SQL in the place of each {Fxx}. A text whose fields are all unknown gives nothing. */
export function fill(text: string, sqlOf: (field: string) => string | undefined): string | undefined {
  const names = [...text.matchAll(/\{(\w+)\}/g)].map(([, name]) => name);
  if (names.length && !names.some(sqlOf)) return undefined;
  return text.replace(/\{(\w+)\}/g, (_, name) => sqlOf(name) ?? 'null');
}

/** The SQL of an entity field in a row of the table. */
export function fieldSql(table: string, field: string): string | undefined {
  const computed = byTable[table]?.[field];
  if (!computed) {
    const [column, facts] = storedIn(table, field) ?? [];
    if (column) return facts!.kind === 'money' ? `(it.${column} / 100.0)` : `it.${column}`;
  }
  const text = computed ?? everywhere[field];
  const sql = text && fill(text, (name) => (name === field ? undefined : fieldSql(table, name)));
  return sql && `(${sql})`;
}
