import { GI1o53TD } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { TrialReport } from '#/pages/Showcase/dataset/TrialReport';
import { view } from '#/server/core/view';

export const views = [view(TrialReport, { member: 'trial_report' }, { writes: { insert: 'all', update: 'all' } })];

export const lookups = { Fgoods: GI1o53TD };
