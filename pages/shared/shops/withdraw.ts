import type { Collection } from '#/framework/data/Collection';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { membersOf } from '#/framework/runtime/page/holder';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { conclude } from '#/pages/shared/shops/conclude';

export interface Withdrawal {
  /** On the button. */
  title: string;
  question: string;
  done: string;
}

/** Deletes the member's application, and leads home. */
export const withdraw = (page: MbComponent, dataset: string, { question, done }: Withdrawal, home: string) =>
  askFirst(question, () => {
    const applications: Collection = membersOf(page)[dataset];
    applications.remove(applications.data[0]);
    return conclude(page, applications, done, home);
  });
