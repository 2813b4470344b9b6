import type { Collection } from '#/framework/data/Collection';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import { membersOf } from '#/framework/runtime/page/holder';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { goHome } from '#/pages/shared/layout/goHome';
import { save } from '#/pages/shared/server/save';

export interface Withdrawal {
  /** On the button. */
  title: string;
  question: string;
  done: string;
}

/** Deletes the member's application, and leads home. */
export const withdraw = (page: MbComponent, dataset: string, { question, done }: Withdrawal, home: string) =>
  askFirst(question, async () => {
    const applications: Collection = membersOf(page)[dataset];
    applications.remove(applications.data[0]);
    try {
      await save(page, applications);
    } catch {
      // It still stands, and nothing of this goes along with what the member does next.
      return applications.reset();
    }
    MessageManager.show(done, 'success');
    await goHome(page, home);
    void changed('shops', 'member');
  });
