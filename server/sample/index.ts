/*
 * Fills a database with the complete sample mall. One Scribe, bound to the database and to `now`,
 * is handed through all chapters, and each chapter builds on rows that earlier ones wrote. Regions
 * and files come before the first chapter.
 */
import type { DatabaseSync } from 'node:sqlite';
import { fillRegions } from '#/server/core/regions';
import { addActivities } from '#/server/sample/activities';
import { addAddresses } from '#/server/sample/addresses';
import { addArticles, addPosts } from '#/server/sample/articles';
import { addBaseData } from '#/server/sample/baseData';
import { addChat } from '#/server/sample/chat';
import { addCoupons } from '#/server/sample/coupons';
import { addGiftCards } from '#/server/sample/giftCards';
import { addBanners, addGoods } from '#/server/sample/goods';
import { addGroupBuys } from '#/server/sample/groupBuys';
import { addInvoices } from '#/server/sample/invoices';
import { addCarts, addMarks } from '#/server/sample/marks';
import { addFriends, addMembers, addPayout } from '#/server/sample/members';
import { addOrders, addUnpaidOrders } from '#/server/sample/orders';
import { addReviews } from '#/server/sample/reviews';
import { Scribe } from '#/server/sample/scribe';
import { addShops } from '#/server/sample/shops';
import { addTasks } from '#/server/sample/tasks';

/** In the order in which it happens: money is there before it is spent. */
const chapters = [
  addBaseData, addMembers, addFriends, addAddresses, addShops, addGoods, addBanners, addCoupons, addGiftCards, addActivities,
  addReviews, addOrders, addGroupBuys, addUnpaidOrders, addPayout, addInvoices, addPosts, addArticles, addMarks, addCarts,
  addChat, addTasks,
];

/** A mall in full swing around `now`. */
export function fillSampleData(database: DatabaseSync, now: Date) {
  const scribe = new Scribe(database, now);
  // Everything from the regions to the last chapter happens inside this one transaction.
  scribe.hand(null).transaction(() => {
    fillRegions(database, now);
    // Chapters refer to pictures and videos through `scribe.files`, so the files are added before
    // them.
    scribe.addFiles();
    // Chapters run strictly in turn. Invoices read paid orders, marks read goods and articles, and
    // the payout takes the balance left after the orders, so a new chapter belongs after those it
    // reads from.
    for (const add of chapters) add(scribe);
  });
}
