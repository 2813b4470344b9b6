import { StatusBar, type StatusBarProps } from 'react-native';
import { useFocus } from '#/framework/runtime/layout/useFocus';
import type { NavigationHandle } from '#/framework/runtime/navigation/TabFocus';

/** The status bar as the visible screen wants it. The phone draws every screen beneath the bar, so it has no ground. */
export const FocusAwareStatusBar = ({ navigation, ...settings }: StatusBarProps & { navigation?: NavigationHandle }) =>
  useFocus(navigation) ? <StatusBar {...settings} /> : null;
