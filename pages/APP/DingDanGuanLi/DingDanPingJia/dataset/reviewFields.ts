import type { FieldDeclarations } from '#/framework/data/fields';

/** What a review may say of the goods in a word. */
export const reviewTags = ['很新鲜', '价格便宜', '分量十足', '味道好', '包装精美', '真材实料', '日期新鲜'];

/** The tags that a review offers, beyond the record model. */
export const reviewFields: FieldDeclarations = { Ftype: { choices: reviewTags, multiSelect: true } };
