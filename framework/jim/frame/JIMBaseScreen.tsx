import { useEffect, type ComponentProps, type ReactNode } from 'react';
import { View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { uriconfig } from '#/framework/core/config';
import { JIMBaseComponent } from '#/framework/jim/frame/JIMBaseComponent';
import { useEvents } from '#/framework/jim/frame/useEvents';
import openChat from '#/framework/jim/openChat';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { usePage } from '#/framework/runtime/page/holder';

interface JIMBaseScreenProps extends Pick<ComponentProps<typeof MbNavigationBar>, 'titleView' | 'rightItems'> {
  title?: string;
  children: ReactNode;
}

// The chat begins here when a link has opened one of its screens before the app itself got to it.
if (uriconfig.jim?.server) openChat();

/** Loads the list of friends on a phone that has none yet: their pictures come with it. */
const loadFaces = () => void JIMStore.fetchContactData(1, 1);

/** What every screen of the chat has: its head, and whatever keeps the member from chatting. */
export function JIMBaseScreen({ children, ...head }: JIMBaseScreenProps) {
  // The tabs of `MbTabs` share the head of the page around them. Under a tab bar each page has a head of its own.
  const page = usePage();
  const { pName } = page.props;
  useEffect(loadFaces, []);
  // After a sign-in the screen shows what belongs to the new member.
  useEvents([signInEvent], () => {
    loadFaces();
    page.redraw();
  });
  return (
    <>
      {pName !== 'MbTabs' && <MbNavigationBar {...head} {...(pName && { leftItems: [] })} />}
      <JIMBaseComponent />
      <View style={{ flex: 1 }}>{children}</View>
    </>
  );
}
