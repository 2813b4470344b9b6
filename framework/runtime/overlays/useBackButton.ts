import { useEffect, useEffectEvent } from 'react';
import { onBackButton } from '#/platform/backButton';

/** Lets the phone's back button close what lies on top, and not the screen beneath. */
export function useBackButton(close: () => void) {
  const leave = useEffectEvent(close);
  useEffect(() => {
    const listening = onBackButton(() => {
      leave();
      return true;
    });
    return () => listening.remove();
  }, []);
}

/** Takes the phone's back button over for as long as it is drawn. */
export function BackButton({ onPress }: { onPress: () => void }) {
  useBackButton(onPress);
  return null;
}
