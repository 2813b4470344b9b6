import { useEffect, useEffectEvent } from 'react';
import { onBackButton } from '#/platform/backButton';

/** Closes something with the phone's back button, which is meant for what lies on top, not for the screen beneath. */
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
