import { validators } from '#/framework/components/input/validators';

export const wrongPhone = '请输入正确手机格式';

/** A field for the number of somebody who can be called back. */
export const mobilePhone = {
  validateList: [{ expr: (phone?: string | null) => !phone || validators.mobile.test(phone), exprMsg: () => wrongPhone }],
  emptiedByRefusal: true,
};
