import type { FieldDeclarations } from '#/framework/data/fields';

/** What the form of an enterprise offers, over what the record model says. */
export const enterpriseFields: FieldDeclarations = {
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
