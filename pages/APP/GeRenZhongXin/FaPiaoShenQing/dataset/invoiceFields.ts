import { validators } from '#/framework/components/input/validators';
import type { FieldDeclarations } from '#/framework/data/fields';

/** What the invoice form offers and accepts beyond the record model. */
export const invoiceFields: FieldDeclarations = {
  FheaderType: { choices: ['个人/非企业单位', '企业单位'] },
  Fheader: { validateList: [{ expr: (header) => !header || header.length <= 16, exprMsg: () => '不超过16字符' }] },
  Femail: { validateList: [{ expr: (email) => !email || validators.email.test(email), exprMsg: () => '邮箱格式有误' }] },
};
