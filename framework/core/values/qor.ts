import { FormFunc } from '#/framework/core/values/FormFunc';
import { StringFunc } from '#/framework/core/values/StringFunc';

export const qor = {
  utils: {
    biz: { newTempNumber: FormFunc.createNumber },
    string: { newGUID: StringFunc.guid },
  },
};

/** What kind of value stands behind a type of the data layer. */
export const typemap = {
  dbFloat: 'float',
  dbInt: 'int',
  dbString: 'string',
  dbBoolean: 'boolean',
  dbDouble: 'double',
  dbDate: 'date',
};
