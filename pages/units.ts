/**
 * Which pages each func unit of the server opens. The unit is called by its module and name. Each of its pages stands by
 * its name behind eight letters; a page of another module has that module before it.
 */
const units = {
  'DengLu/DengLu': { b8jDJjc0: 'DengLu' },
  'DingDanGuanLi/DingDanPingJia/DingDanPingJia': {
    PqxZ0bZb: 'ChaKanPingJia', Wc9Ages8: 'PingJiaChengGong', j28A3f4A: 'FaBiaoPingJia', kr2pgyoy: 'WoDeDingDan',
  },
  'DingDanGuanLi/DingDanShouHou/DingDanShouHou': {
    AWESsceF: 'ShouHouLieBiao', KtKBWBGG: 'ShouHouXiangQing', Oa8Z6hGZ: 'DingDanShouHou',
    u9dhkNFE: 'ShouHouXiangQing_DaiJiJian',
  },
  'DingDanGuanLi/GouWuChe/GouWuChe': { v3mmtY5X: 'GouWuChe' },
  'DingDanGuanLi/GouWuChe/TiJiaoDingDan': { dKOnsKeJ: 'TiJiaoDingDan' },
  'DingDanGuanLi/WoDeDingDan/WoDeDingDan': {
    A4rTHJI2: 'WoDeDingDan_YiWanCheng_XiangQing', OTwGTeje: 'WoDeDingDan_YiQuXiao_XiangQing', UqHnRW1L: 'WoDeDingDan',
    aNjsSIfS: 'WoDeDingDan_DaiShouHuo_XiangQing', lGNQAwPh: 'WoDeDingDan_DaiFuKuan_XiangQing',
    oWeKZ7BG: 'DingDanQuXiao', y6eDQN34: 'WuLiuXiangQing',
  },
  'GeRenZhongXin/DiZhiGuanLi/DiZhiGuanLi': { rrdnf0w9: 'XinZengDiZhi', tuYANlJ2: 'WoDeDiZhi' },
  'GeRenZhongXin/DianPuDingDan/DianPuDingDan': { ERSw6LZq: 'DianPuDingDan', xOGNw2sr: 'DianPuDingDanXiangQing' },
  'GeRenZhongXin/DianPuZhangFang/ZhangFang': { HxPjwKNW: 'ZhangFang', YpVkPvLR: 'ZhangFangRiXiaoShouE' },
  'GeRenZhongXin/FaPiaoShenQing/FaPiaoShenQing': {
    UDcdFt5S: 'FaPiaoXiangQing', ui9O8aYM: 'KaiJuFaPiao', vIIkQo7F: 'KaiFaPiao',
  },
  'GeRenZhongXin/GeRenZhongXin/WoDeDongTai': { ahYiPfRE: 'WoDeDongTai' },
  'GeRenZhongXin/GeRenZhongXin/WoDeFenSi': { BSG0OkDi: 'WoDeFenSi' },
  'GeRenZhongXin/GeRenZhongXin/WoDeShouCang': { Q1DJUpeM: 'XiangSiShangPin', qKh5li2M: 'WoDeShouCang' },
  'GeRenZhongXin/GeRenZhongXin/WoDeYouHui': { j3qNUKDL: 'WoDeYouHuiJuan', y2JkjM3E: 'LingQuanZhongXin' },
  'GeRenZhongXin/GeRenZhongXin/WoDeZuJi': { IOCw7MGl: 'WoDeZuJi' },
  'GeRenZhongXin/GeRenZhongXin/YiJianFanKui': { E8jOYLlG: 'YiJianFanKui' },
  'GeRenZhongXin/GeRenZhongXin/YongHuXinXi': {
    AOmyHlNe: 'HuoDongZhongXinQuanBu', CaMktccp: 'WoDeHuoDong_DaKaXiangQing', DrEpcwD2: 'QianBao',
    Kfgg245X: 'WoDe_SheZhi', bwlvdFcH: 'YongHuXinXi', claknxf6: 'HuoDongZhongXin_XianXiaXiangQing',
    h2doJnnx: 'FenQiMingXi', n7jenBgr: 'ShouYe/JianKangShangCheng_HuoDongNaRong', pNQdec4f: 'YaoQingHaoYouJiLu',
    vwmaXOdg: 'WoDeHuiYuanDengJi', whM7HgM3: 'ZhangHaoZhuXiao',
  },
  'GeRenZhongXin/H5YaoQingHaoYou/YaoQingHaoYou': { I8Dlyv7M: 'GeRenZhongXin/GeRenZhongXin/YaoQingHaoYou' },
  'GeRenZhongXin/LiPinKa/LiPinKa': { KsO6mEfV: 'GouMaiJiLu', gqoM8sRA: 'LiPinKa', kHBptItC: 'WoDeLiPinKa' },
  'GeRenZhongXin/LiaoTianTouSu/LiaoTianTouSu': { WLC85ut3: 'LiaoTianTouSu' },
  'GeRenZhongXin/TuiKaShenQing/TuiKaShenQing': { jYQCDpRN: 'TuiKaShenQing' },
  'GeRenZhongXin/WoDeQianBao/WoDeQianBao': { FOXwZ26r: 'WoDeQianBao', qL3KX3V3: 'WoDeQianBao' },
  'GeRenZhongXin/WoYaoJiaMeng/WoYaoJiaMeng': {
    AS3sni3l: 'BangDingQianBaoYiBangDing', Ij6xLtNl: 'JiaMengDianPuXinXi', O3isUbfF: 'BangDingQianBaoQuBangDing',
    RHAIkgds: 'JiaMengDianPu', ZQDfvOy4: 'DianPuShenHe', dHT4fisA: 'WoDeDianPuGuanLi',
    rajX9wbW: 'TiJiaoChengGongJiaRu',
  },
  'GeRenZhongXin/WoYaoKaiDian/WoYaoKaiDian': {
    NmfnaZoy: 'WoYaoKaiDianQiYeXinXi', uAA0U5MF: 'TiJiaoChengGongDaiShenHe',
  },
  'ShouYe/ShouYe': {
    BtC5gllT: 'JianKangZiXun_SouSuo', KvXaFTcP: 'JianKangShangCheng_HuoDongZhiFu', MmPs9nJG: 'ShouYe',
    Oc583ymQ: 'JianKangZiXun_PingLun', OkolV7Bw: 'ShangPinXiangQing', Zavsi68A: 'DianPu3DYeMian',
    bmYSo2sY: 'DianPuXiangQing', dHR0cIWe: 'JianKangShangCheng_HuoDongZhiFuChengGong',
    fn5DDnkB: 'TouTiao_FaBuWenZhang', s9K8nOnL: 'GeRenZhongXin/GeRenZhongXin/KaiTongHuiYuan',
    uKCRWjau: 'GeRenZhongXin/GeRenZhongXin/GuanYuPingTai', vqb3gOjt: 'ShangPinXiangQing_PingJiaLieBiao',
    y05NWhgJ: 'GeRenZhongXin/GeRenZhongXin/KeFu',
  },
  'ShouYe/index': {
    AbuTMp0B: 'ShangPinFenLei', CK7upsUe: 'JianKangShangCheng_HuoDongNaRong',
    CWI5Ww2r: 'JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_DongTai2', CeSHnpyH: 'ZhenXuanLieBiao',
    DSutWPe5: 'ShangPinXiangQingSuYuanYe', EqkUggHG: 'ShouYe', HFBpMg6d: 'DianPuSouSuoJieGuo',
    Hkphf8Qt: 'ShangPinSouSuo', RP03nBlG: 'DianPuXiangQing', T96BJbE2: 'JianKangShangCheng',
    ZHP0I0tU: 'ShangPinXiangQing', eMnuv63E: 'JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_XiangQing',
    fIyT1uP8: 'TouTiao_WenZhangXiangQing', j9TfCk5U: 'TuanGouLieBiao',
    nZwkmiqA: 'JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_ShouCangXiangQing',
    yM1yWWgp: 'ShangPinSouSuoJieGuo',
  },
} as const satisfies Record<string, Record<string, string>>;

/**
 * Cuts at the first slash and calls itself on the rest until no slash is left, for each member of
 * a union separately: 'GeRenZhongXin/GeRenZhongXin/KeFu' becomes 'KeFu'.
 */
type Last<Path> = Path extends `${string}/${infer Rest}` ? Last<Rest> : Path;
/**
 * Looks up the pages unit by unit and then joins them. Indexing the union of units directly would
 * allow only letters that all units share. The literal names come from `as const`; without it this
 * would be plain `string`.
 */
type Pages = { [Func in keyof typeof units]: (typeof units)[Func][keyof (typeof units)[Func]] }[keyof typeof units];
/** A page by its file's name; where two modules have one of that name, the module stands before it. */
export type PageName = Last<Pages> | `${string}/${Last<Pages>}`;

/**
 * Begins both the func paths and the view paths in `all`, so a func given to pageOf must begin
 * with it too, apart from leading slashes.
 */
const folder = 'pelv/APP';

/** Every page that opens: its func, its eight letters there, and its view path. */
const all = Object.entries(units).flatMap(([path, pages]) => {
  // The first group is greedy, so the split is at the last slash: 'GeRenZhongXin/LiPinKa/LiPinKa'
  // gives the module 'GeRenZhongXin/LiPinKa' and the name 'LiPinKa'. The `!` relies on every key
  // of `units` having a slash.
  const [, module, name] = /(.+)\/(.+)/.exec(path)!;
  return Object.entries(pages).map(([unit, page]: [string, string]) => {
    // A page without a slash leaves the first group undefined, so `home` falls back to the unit's
    // own module.
    const [, home = module, view] = /(?:(.+)\/)?(.+)/.exec(page)!;
    // The func stays in the unit's module while the view follows `home`: y05NWhgJ has the func
    // 'pelv/APP/ShouYe/func/ShouYe.func' but the view
    // 'pelv/APP/GeRenZhongXin/GeRenZhongXin/view/KeFu'.
    return { func: `${folder}/${module}/func/${name}.func`, name, unit, page: view, view: `${folder}/${home}/view/${view}` };
  });
});

/** The view path of a unit's page; without a unit, of the page that bears the func's name. */
export function pageOf(func: string, unit?: string) {
  const path = func.replace(/^\/+/, '');
  // Accepts the letters bare or with the prefix that unitOf puts before them. An empty unit counts
  // as none.
  const letters = unit?.replace('FuncUnit_', '');
  // Without letters, 'DengLu/DengLu' leads to its page 'DengLu', but 'ShouYe/index' gives
  // undefined, as none of its pages is called 'index'. An unknown func or unknown letters give
  // undefined as well, so callers must handle that.
  return all.find((entry) => entry.func === path && (letters ? entry.unit === letters : entry.page === entry.name))?.view;
}

/** The unit that opens a page. Where there are two, the caller says which. */
export function unitOf(page: PageName, letters?: string) {
  // A bare page name leaves `module` empty, and the filter below then looks for '/view/', which
  // every view path contains.
  const [, module = '', name] = /(?:(.+)\/)?(.+)/.exec(page)!;
  // The module is compared with the view's folder, not the func's, and its last part is enough.
  // 'WoDeDingDan' alone matches kr2pgyoy and UqHnRW1L; 'WoDeDingDan/WoDeDingDan' leaves only
  // UqHnRW1L. The two units of 'WoDeQianBao' share func and view, so only the letters tell them
  // apart.
  const found = all.filter(
    (entry) => entry.page === name && entry.view.includes(`${module}/view/`) && (!letters || entry.unit === letters),
  );
  // `PageName` lets any text stand before the slash, so a wrong module passes the type check and
  // ends here with 0 units. With several, the message lists the letters from which the caller can
  // choose.
  if (found.length !== 1) throw new Error(`${page} has ${found.length} units: ${found.map(({ func, unit }) => `${unit} of ${func}`).join(', ')}`);
  // Given back to pageOf, this pair leads to the view of the entry found here, because pageOf
  // strips the same prefix; the two must change together.
  return { func: found[0].func, viewItemId: `FuncUnit_${found[0].unit}` };
}
