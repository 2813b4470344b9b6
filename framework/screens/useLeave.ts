import { useRef } from 'react';
import { goBack } from '#/framework/runtime/navigation/navigation';

/** Closes the screen once: a second quick tap would close the one beneath as well. */
export function useLeave() {
  const hasLeft = useRef(false);
  return () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    goBack();
  };
}
