/*
 * Shows a member his own row, of which he may change five fields.
 */
import { YQLFtOJG } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeXinXi';
import { view } from '#/server/core/view';

export const views = [
  view(YQLFtOJG, { member: 'member' }, { writes: { update: 'fusername fbirthday fsex femail ffax' } }),
];
