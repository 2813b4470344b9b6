import type { FieldDeclarations } from '#/framework/data/fields';

/** What the form of an enterprise offers, over what the record model says. */
export const enterpriseFields: FieldDeclarations = {
  // The shop bears it, too, and has no room for more.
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
