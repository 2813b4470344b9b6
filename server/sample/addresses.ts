/*
 * Gives the sample members their addresses: two for u1, and one for each of the others except u9.
 * The members must be written first, since consignee, phone and form of address are taken from
 * their records.
 */
import type { Scribe } from '#/server/sample/scribe';

type Home = [province: string, city: string, county: string, street: string];

/** Where the club lives: the customers take these in turn. */
const homes: Home[] = [
  ['浙江省', '杭州市', '西湖区', '文三路 398 号 2 幢 502 室'],
  ['江苏省', '南京市', '鼓楼区', '北京西路 57 号 3 单元 401 室'],
  ['福建省', '福州市', '鼓楼区', '湖东路 168 号 1206 室'],
  ['广东省', '广州市', '天河区', '体育东路 28 号 1703 室'],
  ['四川省', '成都市', '武侯区', '玉林南路 9 号 6 幢 201 室'],
  ['湖北省', '武汉市', '武昌区', '东湖路 115 号 8 栋 302 室'],
  ['陕西省', '西安市', '雁塔区', '小寨东路 62 号 1104 室'],
  ['山东省', '青岛市', '市南区', '香港中路 40 号 905 室'],
  ['北京市', '北京市', '朝阳区', '望京西路 41 号院 5 号楼 702 室'],
];

export function addAddresses(scribe: Scribe) {
  const add = (owner: string, days: number, [province, city, county, street]: Home, tag: string, is_default: boolean) => {
    const { name: consignee, phone, sex } = scribe.hand(owner).row('select name, phone, sex from member where id = :member');
    const gender = sex ? '先生' : '女士';
    scribe.write('address', owner, scribe.at(days, '19:20'), { consignee, phone, gender, province, city, county, street, tag, is_default });
  };
  // Just one of u1's two addresses is the default, and addActivities selects by that flag.
  add('u1', 250, ['上海市', '上海市', '徐汇区', '天平路 118 弄 6 号 301 室'], '家', true);
  add('u1', 120, ['上海市', '上海市', '浦东新区', '张江路 665 号 3 号楼 2 层'], '公司', false);

  // The fixed order keeps the choice of homes independent of the order in which the database
  // happens to return rows.
  const others = scribe.hand(null).rows("select id from member where id not in ('u1', 'u9') order by guid");
  // After the ninth home the list starts again, so the tenth member shares the first one's
  // address.
  others.forEach(({ id }, index) => add(id, 240, homes[index % homes.length], '家', true));
}
