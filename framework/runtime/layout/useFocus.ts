/*
 * Reads the handle's focus for the first render, then follows its focus and blur events.
 */
import { useEffect, useState } from 'react';
import type { NavigationHandle } from '#/framework/runtime/navigation/TabFocus';

/** Whether the member looks at the screen or tab of that handle. */
export function useFocus(navigation?: NavigationHandle) {
  const [isFocused, setFocused] = useState(() => !!navigation?.isFocused());
  useEffect(() => {
    if (!navigation) return;
    // Focus may have changed since that render, or the handle itself: no event would tell of it
    // afterwards.
    setFocused(navigation.isFocused());
    const leave = [
      navigation.addListener('focus', () => setFocused(true)),
      navigation.addListener('blur', () => setFocused(false)),
    ];
    return () => leave.forEach((remove) => remove());
  }, [navigation]);
  return isFocused;
}
