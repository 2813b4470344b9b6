import type { Collection } from '#/framework/data/Collection';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { goHome } from '#/pages/shared/layout/goHome';
import { save } from '#/pages/shared/server/save';

/** Saves what the member has decided about an application, and leads home. */
export async function decide(page: MbComponent, applications: Collection, done: string, home: string) {
  try {
    await save(page, applications);
  } catch (failure: any) {
    // The decision is undone here: it must not be saved with what the member does next.
    applications.reset();
    // A refusal means that the application is not what the page shows any more.
    if (failure?.status === 500) void changed('shops', 'member');
    return;
  }
  MessageManager.show(done, 'success');
  await goHome(page, home);
  void changed('shops', 'member');
}
