import type * as phone from './Image';

/** The browser's own element: lists draw hundreds of them. */
export const Image: typeof phone.Image = ({ source, fit = 'cover', transition = 0, accessibilityLabel, onLoad, onError }) => (
  <img
    // The app's own pictures are records with an address here.
    src={typeof source === 'object' ? source.uri : String(source)}
    alt={accessibilityLabel ?? ''}
    draggable={false}
    onLoad={({ currentTarget }) => {
      currentTarget.style.opacity = '1';
      onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight });
    }}
    onError={onError}
    style={{
      position: 'absolute',
      width: '100%',
      height: '100%',
      objectFit: fit,
      opacity: transition ? 0 : 1,
      transition: `opacity ${transition}ms`,
    }}
  />
);

export const fetchPicture: typeof phone.fetchPicture = (address) =>
  new Promise<void>((resolve) => {
    const picture = new window.Image();
    picture.onload = picture.onerror = () => resolve();
    picture.src = address;
  });
