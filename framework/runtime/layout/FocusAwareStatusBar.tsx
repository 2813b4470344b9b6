import { useEffect, useState } from 'react';
import { StatusBar, type StatusBarProps } from 'react-native';
import type { NavigationHandle } from '#/framework/runtime/navigation/TabFocus';

/** The status bar as the visible screen wants it. The phone draws every screen beneath the bar, so it has no ground. */
export function FocusAwareStatusBar({ navigation, ...settings }: StatusBarProps & { navigation?: NavigationHandle }) {
  const [focused, setFocused] = useState(() => !!navigation?.isFocused());
  useEffect(() => {
    if (!navigation) return;
    setFocused(navigation.isFocused());
    const leave = [
      navigation.addListener('focus', () => setFocused(true)),
      navigation.addListener('blur', () => setFocused(false)),
    ];
    return () => leave.forEach((remove) => remove());
  }, [navigation]);
  return focused ? <StatusBar {...settings} /> : null;
}
