import { useCallback, useRef } from 'react';
import type * as phone from './Image';

/** The addresses by width, from which the browser takes the smallest picture that is still sharp. */
const sizes = (smaller: Record<number, string> = {}) =>
  Object.entries(smaller).map(([width, address]) => `${address} ${width}w`).join();

/** A picture that is there within this many milliseconds was at hand, and need not fade in. */
const moment = 60;

/** Draws with the browser's own element, which costs little: lists draw hundreds of them. */
export function Image({
  source,
  smaller,
  fit = 'cover',
  transition = 0,
  ground,
  accessibilityLabel,
  onLoad,
  onError,
}: phone.ImageProps) {
  const place = useRef<HTMLDivElement>(null);
  const drawn = performance.now();
  const choices = sizes(smaller);
  // While the browser may choose another width, it keeps the picture in memory, and with it the whole page around it.
  // That is why the choice begins when the picture is on the page, and ends when it goes.
  const choose = useCallback(
    (picture: HTMLImageElement) => {
      picture.sizes = 'auto, 100vw';
      picture.srcset = choices;
      return () => void (picture.sizes = '1px');
    },
    [choices],
  );
  return (
    <>
      {ground && <div ref={place} style={{ ...filling, backgroundColor: ground }} />}
      <img
        ref={choose}
        // A picture far from the screen waits. This comes before `src`: with an address, the browser asks for the picture
        // at once.
        loading="lazy"
        // The app's own pictures are records with an address here.
        src={typeof source === 'object' ? source.uri : String(source)}
        alt={accessibilityLabel ?? ''}
        draggable={false}
        onLoad={({ currentTarget }) => {
          if (performance.now() - drawn < moment) currentTarget.style.transition = 'none';
          currentTarget.style.opacity = '1';
          // The ground stays until the picture has faded in. It goes without React, so that lists drop fewer frames.
          setTimeout(() => place.current?.style.removeProperty('background-color'), transition);
          onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight });
        }}
        onError={onError}
        style={{ ...filling, objectFit: fit, opacity: transition ? 0 : 1, transition: `opacity ${transition}ms` }}
      />
    </>
  );
}

const filling = { position: 'absolute', width: '100%', height: '100%' } as const;

export const fetchPicture: typeof phone.fetchPicture = (address, smaller, width) =>
  new Promise<void>((resolve) => {
    const picture = new window.Image();
    picture.onload = picture.onerror = () => resolve();
    picture.sizes = `${width}px`;
    picture.srcset = sizes(smaller);
    picture.src = address;
  });
