/**
 * The length of a sound or video in seconds, once its beginning has loaded. What a browser records does not say how
 * long it is until somebody looks at its end.
 */
export async function lengthOf(media: HTMLMediaElement): Promise<number> {
  if (media.duration === Infinity) {
    await new Promise((resolve) => {
      media.addEventListener('durationchange', resolve, { once: true });
      media.currentTime = Number.MAX_SAFE_INTEGER;
    });
    media.currentTime = 0;
  }
  return media.duration;
}

/** Browsers let a page make no sound before its first tap: until then a video plays without. */
export async function play(media: HTMLMediaElement) {
  // A source that could not be loaded is asked for again.
  if (media.error) media.load();
  try {
    await media.play();
  } catch (error) {
    // A pause or another source came first.
    if ((error as Error).name !== 'NotAllowedError') return;
    media.muted = true;
    await media.play().catch(() => {});
  }
}
