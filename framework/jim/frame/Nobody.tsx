import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { useIsGuest, whenInChat } from '#/framework/jim/frame/chatTrouble';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Words } from '#/framework/runtime/layout/Words';
import { usePage } from '#/framework/runtime/page/holder';

interface NobodyProps {
  children: string;
  /** The title of the button, and the screen that it opens. */
  way: string;
  screen: string;
}

/**
 * Stands in a list of people or talks while there are none, and looks like all empty lists. A guest has to sign in first,
 * which the bar above offers.
 */
export function Nobody({ children, way, screen }: NobodyProps) {
  const own = usePage();
  const go = () => whenInChat(own, () => own.navigate(screen));
  const button = useIsGuest() ? undefined : { title: way, onPress: go, style: JIMConfig.mainGround };
  return DefaultTheme.MbListView?.renderEmptyView?.({ children, button }) ?? <Words quiet>{children}</Words>;
}
