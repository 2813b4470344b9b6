import type { FieldDeclarations } from '#/framework/data/fields';

/** What the form of an enterprise offers beyond the record model. */
export const enterpriseFields: FieldDeclarations = {
  // The shop's record keeps the enterprise's name as well, and has no room for more.
  Fname: { length: 100 },
  FlegalPerson: { label: '法人姓名' },
  FattachmentType: {
    label: '证件类型',
    lookup: {
      returnFields: { FattachmentType: 'foptionname' },
      where: { fgroupname: '证件类型' },
      popType: 'dropDown',
      checkValid: true,
    },
  },
};
