/*
 * Declares two views, over trial_report and purchase_request, that take inserts and updates under
 * different pace limits, and a lookup of goods for Fgoods. The writes of purchase requests pass
 * through onTheWay, which is given their view's path.
 */
import { MallGoods } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { PurchaseRequest } from '#/pages/Showcase/dataset/PurchaseRequest';
import { TrialReport } from '#/pages/Showcase/dataset/TrialReport';
import { limits } from '#/server/core/limits';
import { view } from '#/server/core/view';
import { onTheWay } from '#/server/modules/flow/records';

export const views = [
  view(TrialReport, { member: 'trial_report' }, { writes: { insert: 'all', update: 'all', pace: limits.articles } }),
  view(PurchaseRequest, { all: 'purchase_request' }, onTheWay('pelv/Showcase/view/PurchaseRequest', {
    insert: 'all', update: 'all', pace: limits.freeRows,
  })),
];

export const lookups = { Fgoods: MallGoods };
