import { double, entity, int, longText, text } from '#/framework/data/entity';

/** SQ_评价统计, one row: how many reviews one of the goods has, how many good ones */
export const ReviewFigures = entity('APP/ShouYe/ShangPinXiangQing_PingJiaTongJi', 'CRWca3OI', 'Sql', {
  id: 'CRWca3OI48e317d',
  primary: [],
  fields: {
    Ftype: longText('评价类型', 1024), // the tags of all reviews of the goods, joined with ",": a tag stands once for each use
    Fsum: int('评价总数', 21), // number of reviews
    Frate: double('好评率', 27), // share of good reviews, 0 to 1
    FgoodsId: text('用户参数', { fileType: 'userParam' }), // the goods to count for
    FshopId: text('用户参数', { fileType: 'userParam' }),
  },
});
