import type { FieldDeclarations } from '#/framework/data/fields';

/** The tags that a review offers, beyond the record model. */
export const reviewFields: FieldDeclarations = {
  Ftype: {
    choices: ['很新鲜', '价格便宜', '分量十足', '味道好', '包装精美', '真材实料', '日期新鲜'],
    multiSelect: true,
  },
};
