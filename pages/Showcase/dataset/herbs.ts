/** A small tree, three levels deep. */
const herbs: [id: string, father: string, name: string][] = [
  ['tea', '-1', '茶叶'], ['green', 'tea', '绿茶'], ['white', 'tea', '白茶'],
  ['longjing', 'green', '龙井'], ['biluochun', 'green', '碧螺春'], ['silver', 'white', '白毫银针'], ['peony', 'white', '白牡丹'],
  ['tonic', '-1', '滋补'], ['root', 'tonic', '根茎'], ['fruit', 'tonic', '果实'],
  ['ginseng', 'root', '人参'], ['yam', 'root', '山药'], ['goji', 'fruit', '枸杞'], ['jujube', 'fruit', '红枣'],
];

/** Rows that no server has. */
export const herbRows = {
  fields: ['id', 'father', 'name'],
  data: herbs.map(([id, father, name]) => ({ id, father, name })),
};
