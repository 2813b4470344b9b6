/*
 * Puts a question first, and only in its callback removes the application's row and hands over to
 * decide, which saves the removal and resets the data set if saving fails.
 */
import type { Collection } from '#/framework/data/Collection';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { membersOf } from '#/framework/runtime/page/holder';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { decide } from '#/pages/shared/shops/decide';

export interface Withdrawal {
  /** The button's title. */
  title: string;
  question: string;
  done: string;
}

/** Deletes the member's application, and leads home. */
export const withdraw = (page: MbComponent, dataset: string, { question, done }: Withdrawal, home: string) =>
  askFirst(question, () => {
    // Looked up inside the callback, so the row is the first one at that moment, not when the
    // question appeared.
    const applications: Collection = membersOf(page)[dataset];
    applications.remove(applications.data[0]);
    return decide(page, applications, done, home);
  });
