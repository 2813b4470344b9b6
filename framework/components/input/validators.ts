/** Forms that a typed text can be asked to have. */
export const validators = {
  number: /^\d*$/,
  n_int: /^-?\d+$/,
  n_float: /^-?\d+(\.\d+)?$/,
  /** Numbers of every kind, with area code or extension, and whatever holds eleven digits in a row. */
  phone: /\d{11}|^(\d{3,4}-)?\d{7,8}(-\d{1,4})?$/,
  mobile: /^1[3-9]\d{9}$/,
  email: /^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*$/,
  idCard: /^(\d{15}|\d{17}[\dXx])$/,
  url: /[a-z]+:\/\//i,
  domain: /[a-z\d][a-z\d-]{0,62}(\.[a-z\d][a-z\d-]{0,62})+/i,
};

export type Validator = keyof typeof validators;
