import type { DatabaseSync } from 'node:sqlite';

/**
 * The base tables. Pages see views of them; nothing is stored twice.
 *
 * A column reads `kind fields… -> table`: how it is stored, which entity fields it feeds (FXxx), and whose row it
 * names. Every table also has the columns of `common`.
 */
type Kind = 'text' | 'files' | 'whole' | 'number' | 'money' | 'time' | 'flag';
type Column = Kind | `${Kind} ${string}`;

interface Table {
  /** One row for each value. Other tables name a row by the first column. */
  key: string[];
  unique?: string[][];
  /** Further indexes: their columns, and a condition if need be. */
  index?: string[];
  columns: Record<string, Column>;
}

/** Money is counted in fen, a time is "yyyy-MM-dd hh:mm:ss", a flag 0 or 1. Files lie on this server. */
const storage: Record<Kind, string> = {
  text: 'text', files: 'text', whole: 'integer', number: 'real', money: 'integer', time: 'text', flag: 'integer',
};

/**
 * `owner` is the member whose row it is; rows without one belong to the platform. Rows that nobody but their owner sees go
 * with his account: `closedAccounts.ts` names their tables.
 */
const common: Record<string, Column> = {
  guid: 'text FGUID',
  owner: 'text SYS_FOPERATOR -> member',
  written: 'time SYS_FWRITETIME',
  edited: 'time SYS_FEDITTIME',
};

const people = {
  member: {
    key: ['id'],
    unique: [['phone'], ['wechat']], // Null once the account is closed: the number is free again.
    index: ['invited_by', 'membership_until where level > 0'],
    columns: {
      id: 'text fuserid', phone: 'text fmbphone', password: 'text', wechat: 'text',
      name: 'text fusername', photo: 'files fuserphoto',
      birthday: 'time fbirthday', sex: 'flag fsex', email: 'text femail', fax: 'text ffax', tags: 'text Ftags',
      // Where the member works: it signs the rows that the member writes.
      role: 'text froleid', post: 'text fbzid SYS_FOPERATORBZ',
      department: 'text fdeptid', department_name: 'text fdeptname',
      company: 'text forgid SYS_FCOMPANY', company_name: 'text forgname SYS_FCOMPANYNAME',
      balance_hidden: 'flag fb1',
      payment_password: 'text', payment_misses: 'whole', payment_locked_until: 'time',
      frozen: 'flag Ffreeze',
      level: 'whole Flevel', membership_from: 'time FmemberTime', membership_until: 'time FmemberEndTime',
      instalment_plan: 'text FinstallmentNumber',
      invited_by: 'text -> member', service_contact: 'text -> member',
      closed: 'time',
    },
  },
  /** The posts that a member holds. The member's row names the one from which he acts. */
  post: {
    key: ['owner', 'id'],
    columns: {
      id: 'text fbzid', role_name: 'text frolename',
      department: 'text fdeptid', department_name: 'text fdeptname',
      company: 'text forgid', company_name: 'text forgname',
    },
  },
  /** Every change of a balance. The key lets each happen once. Reasons: see `wallet`. */
  ledger: {
    key: ['reason', 'source', 'unit'],
    index: ['owner'],
    columns: { reason: 'text', source: 'text', unit: 'text', amount: 'whole' },
  },
  payment: {
    key: ['number'],
    index: ['owner', 'state'],
    columns: {
      number: 'text FpayNum', purpose: 'text', paid_for: 'text', // Purpose 订单, 充值, 会员, 礼品卡 or 活动; numbers joined by ","
      channel: 'text', wallet_part: 'money Fmoney1', online_part: 'money Fmoney2', pay_text: 'text FpayOrderJson',
      state: 'text', message: 'text', // open, paid, failed or closed
    },
  },
  level: {
    key: ['grade'],
    columns: {
      grade: 'whole Fgrade', number: 'text FNUMBER', name: 'text Fname', threshold: 'money Frule1',
      factor: 'number Fdiscount', boxes: 'whole Famount', rights: 'text FhealthRights',
      home_picture: 'text Fimg', card_picture: 'text Fimg1', rights_picture: 'text Fimg2',
    },
  },
  instalment: {
    key: ['plan', 'period'],
    index: ['owner'],
    columns: {
      plan: 'text FNUMBER', period: 'whole Fperiods', level: 'whole Flevel -> level', due: 'time FendTime',
      amount: 'money Fmoney', fee: 'money Fmoney1 sqlMoney2', quota: 'money sqlMoney',
      paid_at: 'time FpayTime', payment: 'text -> payment',
    },
  },
  payout: {
    key: ['number'],
    index: ['owner'],
    columns: {
      number: 'text FNUMBER', way: 'text Ftype', bank: 'text FbankName', account: 'text Faccount',
      name: 'text FuserName', amount: 'money', state: 'text Fstate',
    },
  },
  /** Accounts of the outside bank wallet. `owner` is who has bound the account. */
  wallet_account: {
    key: ['id'],
    index: ['phone', 'owner'],
    columns: {
      id: 'text id Faccount', kind: 'text relationType', relation_key: 'text relationKey',
      name: 'text fullName FaccountName', phone: 'text tel Ftel', status: 'text settleAccountStatus',
    },
  },
  address: {
    key: ['guid'],
    unique: [['owner where is_default']],
    index: ['owner'],
    columns: {
      number: 'text FNUMBER', consignee: 'text Fconsignee', phone: 'text Fphone', province: 'text Fprovince',
      city: 'text Fcity', county: 'text Fcounty', street: 'text Faddress', gender: 'text Fgender', tag: 'text Ftag',
      is_default: 'flag Fdefault', sort: 'whole Fsort',
    },
  },
  /** Two friends have two rows, one each way. */
  friend: { key: ['owner', 'friend'], columns: { friend: 'text FfriendId -> member' } },
} satisfies Record<string, Table>;

const goods = {
  category: {
    key: ['id'],
    columns: {
      id: 'text Fid', parent: 'text Fpid -> category', name: 'text Fname', icon: 'text Ficon', sort: 'whole Fsort',
      state: 'text Fstate',
    },
  },
  goods: {
    key: ['id'],
    index: ['category, sort', 'shop', 'score'],
    columns: {
      id: 'text Fid', shop: 'text FshopId -> shop', category: 'text Fcategory -> category',
      name: 'text Fname', subtitle: 'text FsubName', brand: 'text Fbrand', tags: 'text Ftag',
      pictures: 'text Fimg', thumbnail: 'text Fimg1', video: 'text Fvideo', introduction: 'text FcontentHtml',
      unit: 'text Funit', weight: 'number Fweight',
      price: 'money Fmoney', list_price: 'money Fprice', promotion_price: 'money FpromotionPrice',
      quantity: 'whole Famount Fstock', state: 'text Fstate', sort: 'whole Fsort', score: 'number Fscore',
      freight: 'money FexpressAmount', delivery_period: 'text FdeliveryPeriod', carrier_note: 'text FexpressNote',
      source_address: 'text FsourceUrl', is_gift: 'flag',
    },
  },
  goods_fact: {
    key: ['goods', 'kind', 'name'],
    columns: {
      goods: 'text Fid -> goods', kind: 'text', name: 'text Fname', text: 'text Fvalue Fnote', sort: 'whole Fsort',
    },
  },
  banner: {
    key: ['guid'],
    index: ['place'],
    columns: {
      place: 'text Ftype', shop: 'text FshopId -> shop', pictures: 'text Fimg', address: 'text Furl',
      sort: 'whole Fsort', shown: 'flag Fshow',
    },
  },
  group_buy: {
    key: ['number'],
    index: ['goods', 'ends_at where state is null', 'state'],
    columns: {
      number: 'text FNUMBER', goods: 'text FgoodsId -> goods', price: 'money Fmoney',
      starts_at: 'time Ftime', ends_at: 'time Ftime1',
      limit_kind: 'text Ftype', lower_limit: 'whole Flimit1', upper_limit: 'whole Flimit2', rule: 'text Frule',
      state: 'text Fstate', // Null while it runs, then 成团 or 未成团: its orders are settled once.
    },
  },
  cart_line: {
    key: ['owner', 'goods'],
    columns: { goods: 'text FgoodsId -> goods', quantity: 'whole Famount', ticked: 'flag Fcheck' },
  },
  /** Favourites, likes, follows and footprints: `act` 收藏, 点赞, 关注 or 足迹. The target's table depends on `kind`. */
  mark: {
    key: ['owner', 'act', 'kind', 'target'],
    index: ['target, act'],
    columns: { act: 'text', kind: 'text Ftype', target: 'text Fid Fauthor' },
  },
} satisfies Record<string, Table>;

const orders = {
  goods_order: {
    key: ['number'],
    index: [
      'owner, state', 'shop, state', 'settlement', 'payment', 'group_buy',
      'closes_at where state = 1', "edited where refund = 'open'",
    ],
    columns: {
      number: 'text FNUMBER', settlement: 'text', shop: 'text FshopId -> shop',
      state: 'whole Fstate', state_before: 'whole', state_after: 'whole', // Before after-sales; when the refund is done
      consignee: 'text Fconsignee', phone: 'text Fphone', province: 'text Fprovince', city: 'text Fcity',
      county: 'text Fcounty', street: 'text Faddress', address_tag: 'text FaddressTag',
      goods_full: 'money ForderMoney1', goods_money: 'money ForderMoney', factor: 'number Fdiscount',
      freight: 'money Ffreight',
      coupon_claim: 'text FcouponsId -> coupon_claim', coupon_money: 'money FcouponsMoney',
      points: 'whole', points_money: 'money FpointsDeduction FpointsMoney',
      // One payment can settle several orders: each keeps its own share.
      payment: 'text FpayNum -> payment', wallet_part: 'money Fmoney1', online_part: 'money Fmoney2',
      refund: 'text', refund_message: 'text', // Of the online part: open, done or failed
      remark: 'text Fremark', group_buy: 'text FsourceNum -> group_buy',
      gift_span: 'whole', cancel_reason: 'text FcancelNote', hidden: 'flag FDELETED',
      closes_at: 'time sql_djs', paid_at: 'time FtradingTime', shipped_at: 'time FdeliveryTimeStart',
      received_at: 'time FdeliveryTimeEnd',
    },
  },
  order_line: {
    key: ['order_number', 'goods'],
    index: ['goods', 'owner'],
    columns: {
      order_number: 'text FNUMBER -> goods_order', goods: 'text FgoodsId -> goods',
      name: 'text FgoodsName', pictures: 'text Fimg', video: 'text Fvideo', weight: 'number Fweight',
      quantity: 'whole Famount', unit_price: 'money Fprice', unit_paid: 'money',
      promotion_price: 'money FpromotionalPrice', parcel: 'text FexpressNumber -> parcel',
    },
  },
  parcel: {
    key: ['number'],
    index: ['order_number'],
    columns: {
      number: 'text FexpressNumber Fnumber', order_number: 'text FNUMBER -> goods_order',
      carrier: 'text Fname', logo: 'text Flogo',
    },
  },
  parcel_event: {
    key: ['parcel', 'time'],
    columns: { parcel: 'text Fnumber -> parcel', time: 'time Ftime', text: 'text Fstatus' },
  },
  after_sales: {
    key: ['number'],
    unique: [["order_number where state not in ('退款成功', '退款失败')"]],
    index: ['order_number', 'owner'],
    columns: {
      number: 'text FNUMBER', order_number: 'text FDDH -> goods_order', state: 'text FSTATE',
      type: 'text FC2', reason: 'text FC1', text: 'text FNOTE', proofs: 'files FFILE',
      asked: 'money FM1', granted: 'money FM2', refusal: 'text FC3', refusal_text: 'text FNOTE2',
      return_address: 'text FADDRESS', return_consignee: 'text FCONSIGNEE', return_phone: 'text FPHONE',
      return_parcel: 'text FexpressNumber',
      ordered_at: 'time FD1', applied_at: 'time FD2', refund_asked_at: 'time FD3', refund_judged_at: 'time FD4',
      refunded_at: 'time FD5', return_asked_at: 'time FD6', return_judged_at: 'time FD7', returned_at: 'time FD8',
      return_received_at: 'time FD9', hidden: 'flag FDELETED',
    },
  },
  review: {
    key: ['order_number', 'goods'],
    index: ['goods'],
    columns: {
      order_number: 'text ForderNum -> goods_order', goods: 'text FgoodsId -> goods', tags: 'text Ftype',
      stars: 'whole Fscore', text: 'text Fcontent', pictures: 'files Fimg', city: 'text', reply: 'text Freply',
      hidden: 'flag Fhidden',
    },
  },
} satisfies Record<string, Table>;

/** What a coupon grants. A claim keeps its own copy: later changes of the coupon don't touch it. */
export const couponTerms = {
  name: 'text Fname', kind: 'text Ftype', category: 'text Fcategory', picture: 'text Fimg',
  amount: 'money Famount', rate: 'number Fdiscount', has_minimum: 'flag Flimit', minimum: 'money Fuselimit',
  starts_at: 'time FstartTime', ends_at: 'time FendTime',
  shop: 'text FshopId -> shop', goods_category: 'text FgoodsCategory -> category', goods: 'text FgoodsId -> goods',
  rule: 'text Frule', instructions: 'text FInstructions',
} satisfies Record<string, Column>;

const vouchers = {
  coupon: {
    key: ['number'],
    columns: {
      number: 'text FNUMBER', ...couponTerms, quantity: 'whole FQuantity', per_member: 'whole FnumberPurchase',
      for_invitations: 'flag',
    },
  },
  coupon_claim: {
    key: ['number'],
    index: ['owner', 'coupon', 'order_number'],
    columns: {
      number: 'text FreceivNum', coupon: 'text FNUMBER -> coupon', ...couponTerms,
      order_number: 'text -> goods_order', used_at: 'time FD1', // Held by the order until it is paid, then used
    },
  },
  card_design: {
    key: ['number'],
    columns: {
      number: 'text FNUMBER', name: 'text Fname', theme: 'text Ftype', face_values: 'text FmoneyRange',
      picture: 'text Fimg', recommended: 'flag Frecommend', state: 'text Fstate', note: 'text Fnote',
    },
  },
  /** The owner is the buyer. */
  gift_card: {
    key: ['number'],
    index: ['owner', 'recipient'],
    columns: {
      number: 'text FNUMBER', design: 'text Fid -> card_design', recipient: 'text FuserId -> member',
      value: 'money Fmoney', words: 'text Fwords', voice: 'files Fattachment', payment: 'text FpayNum -> payment',
      state: 'whole Fstate',
    },
  },
  invoice: {
    key: ['number'],
    index: ['owner'],
    columns: {
      number: 'text FNUMBER', amount: 'money Fmoney', kind: 'text Ftype', content: 'text Fcontent',
      header_type: 'text FheaderType', header: 'text Fheader', tax_number: 'text FtaxNum', email: 'text Femail',
      state: 'text Fstate',
    },
  },
  /** `source` is the number of an order or a gift card. */
  invoice_line: {
    key: ['source'],
    index: ['invoice'],
    columns: { source: 'text ForderNo', invoice: 'text FNUMBER -> invoice' },
  },
} satisfies Record<string, Table>;

const content = {
  article: {
    key: ['number'],
    index: ['written', 'owner, written'],
    columns: {
      number: 'text FNUMBER', title: 'text Ftitle', text: 'text FcontentHtml', category: 'text Ftype FdataType',
      pictures: 'files Fimg', thumbnail: 'text Fimg1', video: 'text Fvideo', goods: 'text FgoodsId -> goods',
      recommended: 'flag Frecommend', city: 'text Flocation', shown: 'flag Fshow', pinned: 'flag Ftop',
      deleted: 'flag FDELETED',
    },
  },
  comment: {
    key: ['number'],
    index: ['article', 'owner, written'],
    columns: {
      number: 'text FNUMBER', article: 'text Fid -> article', text: 'text Fcontent', picture: 'files Fimg',
      city: 'text Flocation', shown: 'flag', deleted: 'flag',
    },
  },
  activity: {
    key: ['number'],
    columns: {
      number: 'text FNUMBER', kind: 'text', name: 'text Fname', // Kind 线上 or 线下
      popup_picture: 'text Fimg1', content_picture: 'text Fimg2', share_picture: 'text Fimg3',
      goods_picture: 'text Fimg4', service_picture: 'text Fimg5', attachments: 'text Fattachments',
      rules: 'text Frule', content: 'text Fcontent', price: 'money Fmoney', share_text: 'text FshareText',
      opens: 'text Ftype', shop: 'text FshopId -> shop', goods: 'text FgoodsId -> goods', is_popup: 'flag Fb1',
      organizer: 'text Forganizer', for_levels: 'text FmembersLevel',
      province: 'text Fprovince', city: 'text Fcity', county: 'text Fcounty', place: 'text Faddress',
      starts_at: 'time FstartTime', ends_at: 'time FendTime',
      signup_starts_at: 'time FstartTime1', signup_ends_at: 'time FendTime1',
    },
  },
  participation: {
    key: ['number'],
    index: ['owner, activity', 'activity'],
    columns: {
      number: 'text FNUMBER', activity: 'text FactivitiesNum -> activity',
      consignee: 'text Fconsignee', phone: 'text Fphone', province: 'text Fprovince', city: 'text Fcity',
      county: 'text Fcounty', street: 'text Faddress',
      pay_way: 'text FpayType', payment: 'text -> payment', price: 'money Fmoney', paid_at: 'time FpayTime',
      state: 'text Fstate', check_ins: 'whole Fcount', first_check_in: 'time FstartTime',
    },
  },
  /** The answers to requests with a mark. A request whose answer was lost comes again, and gets the same one. */
  answered: { key: ['owner', 'mark'], index: ['written'], columns: { mark: 'text', reply: 'text' } },
  notice: { key: ['guid'], columns: { title: 'text Fname', day: 'time FendTime', text: 'text FInstructions Frule' } },
  feedback: {
    key: ['guid'],
    index: ['owner, written'],
    columns: {
      kind: 'text', title: 'text Ftitle', text: 'text Fcontent', pictures: 'files Fimg', attachments: 'files Fattachments',
      chat: 'text FchatId', chat_text: 'text FchatMsg',
    },
  },
} satisfies Record<string, Table>;

const shops = {
  enterprise: {
    key: ['number'],
    index: ['owner'],
    columns: {
      number: 'text FNUMBER', name: 'text Fname', credit_code: 'text FcreditCode', licence: 'files FbusinessLicense',
      legal_person: 'text FlegalPerson', document_type: 'text FattachmentType',
      document_front: 'files Fattachment1', document_back: 'files Fattachment2', open_to_franchise: 'flag',
    },
  },
  franchise_join: {
    key: ['owner', 'enterprise'],
    columns: {
      enterprise: 'text FNUMBER -> enterprise', state: 'text Fstate', reviewer: 'text Freviewer',
      reviewed_at: 'time FreviewTime', review_note: 'text FreviewNote',
    },
  },
  shop: {
    key: ['id'],
    index: ['owner', 'enterprise'],
    columns: {
      id: 'text Fid', enterprise: 'text SYS_FCOMPANY -> enterprise', kind: 'text Ftype', is_main: 'flag',
      name: 'text Fname', size: 'text FstoreType', model: 'text F3DModelID', logo: 'files Flogo', phone: 'text Ftel',
      opens_at: 'time FbusinessHoursStart', closes_at: 'time FbusinessHoursEnd',
      province: 'text Fprovince', city: 'text Fcity', county: 'text FCounty Fcounty', street: 'text Faddress',
      longitude: 'number Flng', latitude: 'number Flat',
      introduction: 'text Fcontent', referrer_phone: 'text FreferrerPhone',
      state: 'text Fstate', reviewer: 'text Freviewer', reviewed_at: 'time FreviewTime', review_note: 'text FreviewNote',
      account: 'text Faccount -> wallet_account', deposit: 'money FearnestMoney', deposit_paid_at: 'time',
    },
  },
} satisfies Record<string, Table>;

const small = {
  /** Every list of reasons, topics, document types and shop sizes. */
  choice: {
    key: ['list', 'name'],
    columns: {
      list: 'text fgroupname', name: 'text Fname FC1 Freason foptionname', value: 'text F3DModelID foptionvalue',
      amount: 'whole Fcount', sort: 'whole Fsort foptionorder',
    },
  },
  region: {
    key: ['number'],
    index: ['parent'],
    columns: {
      number: 'text FNUMBER', parent: 'text Fpid -> region', name: 'text Fname',
      longitude: 'number Flng', latitude: 'number Flat',
    },
  },
  /** `stored` is where the file lies, from the server's folder. */
  file: {
    key: ['path'],
    index: ['owner, written'],
    columns: { path: 'text', name: 'text', size: 'whole', type: 'text', is_public: 'flag', stored: 'text' },
  },
  /** `token` is the token's digest. */
  session: { key: ['token'], index: ['owner'], columns: { token: 'text', expires_at: 'time' } },
  /** What a digest stands for: see `core/tickets.ts`. */
  ticket: {
    key: ['ticket'],
    index: ['expires_at'],
    columns: { ticket: 'text', what: 'text', content: 'text', expires_at: 'time' },
  },
  sms_code: {
    key: ['guid'],
    index: ['phone'],
    columns: { phone: 'text', code: 'text', passed_at: 'time', used_at: 'time', used_by: 'text' },
  },
  /** Tries that are limited, such as wrong passwords: see `core/tries.ts`. */
  attempt: { key: ['guid'], index: ['what, who, written', 'written'], columns: { what: 'text', who: 'text' } },
  /** What the showcase's form keeps. */
  trial_report: {
    key: ['guid'],
    index: ['owner'],
    columns: {
      cover: 'text Fcover', title: 'text Ftitle', phone: 'text Fphone', code: 'text Fcode',
      goods_name: 'text Fgoods', goods: 'text FgoodsId -> goods', column_name: 'text Ftype',
      province: 'text Fprovince', city: 'text Fcity', county: 'text Fcounty',
      day: 'time Fday', time: 'text Ftime', price: 'money Fprice', amount: 'whole Famount',
      effect: 'text Feffect', tags: 'text Ftag', score: 'whole Fscore', note: 'text Fnote',
      pictures: 'text Fimg', voice: 'text Fvoice', text: 'text FcontentHtml', shown: 'flag Fshow',
    },
  },
  /**
   * Which row an insert made, so that its repetition answers the same one. `record` is the app's `$id` or guid,
   * `digest` that of what it sent.
   */
  saved_row: {
    key: ['owner', 'entity', 'record'],
    columns: { entity: 'text', record: 'text', row_guid: 'text', digest: 'text' },
  },
} satisfies Record<string, Table>;

const chat = {
  /** The owner asks the receiver. Status 0 open, 1 accepted (then both friend rows exist), 2 expired. */
  friend_request: {
    key: ['id'],
    unique: [['owner', 'receiver where status = 0']],
    index: ['receiver', 'owner', 'written where status = 0'],
    columns: {
      id: 'text id', receiver: 'text receiveUserId -> member', words: 'text postscript', status: 'whole status', seen: 'flag',
    },
  },
  /** A dissolved group has no members. */
  chat_group: { key: ['id'], columns: { id: 'text groupId', name: 'text groupName' } },
  chat_member: { key: ['chat_group', 'owner'], index: ['owner'], columns: { chat_group: 'text -> chat_group' } },
  /** A message of its owner to a member or a group. Once everybody has it, only its numbers, its owner and its time are left. */
  chat_message: {
    key: ['id'],
    unique: [['client_id']],
    columns: {
      id: 'text', client_id: 'text msgId', receiver: 'text to -> member', chat_group: 'text groupId -> chat_group',
      type: 'whole msgType', content: 'text content', extras: 'text extras', sent_at: 'whole createTime',
    },
  },
  /** Messages that have not reached the member yet: his receipt removes the row. */
  chat_waiting: { key: ['owner', 'message'], index: ['message'], columns: { message: 'text -> chat_message' } },
  /** Who may read a file: its sender, and those to whom it was sent. */
  chat_file: { key: ['file', 'owner'], columns: { file: 'text -> file' } },
} satisfies Record<string, Table>;

const flows = {
  /** A record on its way through the steps of its model. Its owner is the applicant. It is finished when no task is open. */
  flow_order: { key: ['number'], columns: { number: 'text', model: 'text', version: 'text' } },
  /** The task's owner has to act, once. All tasks of an order are the order's history. */
  task: {
    key: ['guid'],
    index: ['owner', 'order_number'],
    columns: {
      order_number: 'text -> flow_order', step: 'text',
      signs: 'text -> task', // The task whose owner has asked for this signature
      finished_at: 'time', handled: 'text', // What was done, in JSON
    },
  },
  /** The showcase's records that others decide about. */
  purchase_request: {
    key: ['number'],
    index: ['owner'],
    columns: {
      number: 'text FNUMBER', name: 'text Fname', amount: 'whole Famount', money: 'money Fmoney', day: 'time Fday',
      note: 'text Fnote',
    },
  },
} satisfies Record<string, Table>;

export const tables: Record<string, Table> = {
  ...people, ...goods, ...orders, ...vouchers, ...content, ...shops, ...small, ...chat, ...flows,
};

export type TableName = keyof (typeof people & typeof goods & typeof orders & typeof vouchers & typeof content
  & typeof shops & typeof small & typeof chat & typeof flows);

interface ColumnFacts {
  kind: Kind;
  /** Entity fields that the column feeds. */
  fields: string[];
  /** The table whose row it names. */
  names?: string;
}

/** Every column of a table, the common ones first. */
export function columnsOf(table: string): Record<string, ColumnFacts> {
  return Object.fromEntries(
    Object.entries({ ...common, ...tables[table].columns }).map(([name, column]) => {
      const [words, names] = column.split('-> ');
      const [kind, ...fields] = words.trim().split(' ');
      return [name, { kind: kind as Kind, fields, names }];
    }),
  );
}

const ledgerSum = (condition: string) =>
  `coalesce((select sum(amount) from ledger where owner = member.id and ${condition}), 0)`;

/**
 * Members with what the ledger says about them. Money comes in as 充值, 礼品卡 and 活动, goes out as 支付 and 提现 and
 * comes back as 退款; its source is the payment, card, participation or order. Points come as 收货 and go as 退货. What
 * has been paid out counts as never recharged.
 */
const walletView = `
  create view wallet as select member.*,
    ${ledgerSum("unit = 'fen'")} balance,
    ${ledgerSum("unit = 'fen' and reason in ('充值', '提现')")} recharged,
    -${ledgerSum("unit = 'fen' and reason in ('支付', '退款')")} spent,
    ${ledgerSum("unit = 'point'")} points
  from member`;

const createTable = (name: string, { key, unique = [], index = [] }: Table) => {
  const columns = Object.entries(columnsOf(name)).map(([column, { kind, names }]) => {
    const reference = names ? ` references ${names} (${tables[names].key[0]}) deferrable initially deferred` : '';
    return `${column} ${storage[kind]}${column === 'guid' ? ' primary key not null' : ''}${reference}`;
  });
  const keys = [...(key[0] === 'guid' ? [] : [key]), ...unique].map((list) => list.join(', '));
  const indexes = (list: string[], kind: 'index' | 'unique index') =>
    list.map((entry, place) => {
      const [on, condition] = entry.split(' where ');
      const named = `${name}_${kind === 'index' ? 'by' : 'key'}_${place}`;
      return `create ${kind} ${named} on ${name} (${on})${condition ? ` where ${condition}` : ''};`;
    });
  return [`create table ${name} (${columns.join(', ')}) strict;`, ...indexes(keys, 'unique index'), ...indexes(index, 'index')];
};

export function createTables(database: DatabaseSync) {
  const statements = Object.entries(tables).flatMap(([name, table]) => createTable(name, table));
  database.exec([...statements, walletView].join('\n'));
}
