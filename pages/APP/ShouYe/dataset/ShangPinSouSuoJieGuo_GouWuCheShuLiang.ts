import { double, entity } from '#/framework/data/entity';

/** SQ_购物车数量, one row with the number on the cart's tab, for the search; no page uses it */
export const SearchCartCount = entity('APP/ShouYe/ShangPinSouSuoJieGuo_GouWuCheShuLiang', 'yhIvFr4I', 'Sql', {
  id: 'yhIvFr4I7bf4865',
  primary: [],
  fields: {
    FSUM: double('购物车数量', 32), // number of goods in the signed-in user's cart, computed by the server's query
  },
});
