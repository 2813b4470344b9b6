import { entry, type Entry } from '#/framework/lazyScreen';
import { AnimateRoutes } from '#/framework/screens/animate/AnimateRoutes';

/** The screens of the chat by route name. */
export const JIMRoutes: Record<string, Entry> = {
  JIMGroupList: entry(() => import('#/framework/jim/groups/JIMGroupList')),
  ...AnimateRoutes,
};
