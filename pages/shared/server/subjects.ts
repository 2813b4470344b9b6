/** What members change in one place and see in others: `follows` in a data set, `changed` where it happens. */
declare module '#/framework/data/DataSetConfig' {
  interface Subjects {
    /** Orders, and what becomes of them: after-sales, reviews, invoices. */
    orders: true;
    cart: true;
    coupons: true;
    /** Balance, gift cards, level and plan. */
    wallet: true;
    addresses: true;
    activities: true;
    /** Favourites, likes and follows. */
    marks: true;
    /** The shops that the member keeps or has applied for. */
    shops: true;
    /** What members write: articles and comments. */
    articles: true;
    /** Name, face, shops: what 我的 tells about the member. */
    member: true;
  }
}

export {};
