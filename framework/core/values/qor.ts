import { FormFunc } from '#/framework/core/values/FormFunc';
import { StringFunc } from '#/framework/core/values/StringFunc';

export const qor = {
  utils: {
    biz: { newTempNumber: FormFunc.createNumber },
    string: { newGUID: StringFunc.guid },
  },
};
