import { bounded } from '#/framework/core/values/bounded';

export interface Size {
  width: number;
  height: number;
}

export interface Point {
  x: number;
  y: number;
}

/** How a picture lies in the frame: enlarged about its middle, then moved. */
export interface Placement extends Point {
  scale: number;
}

export const whole: Placement = { scale: 1, x: 0, y: 0 };

const largest = 4;

/** The picture's size when all of it shows in the frame. */
export function fitted(picture: Size, frame: Size): Size {
  const ratio = Math.min(frame.width / picture.width, frame.height / picture.height);
  return { width: picture.width * ratio, height: picture.height * ratio };
}

/** Keeps the picture's edges out of the frame where it is larger, and its middle in the middle where it is not. */
export function settle({ scale, x, y }: Placement, picture: Size, frame: Size): Placement {
  const { width, height } = fitted(picture, frame);
  const size = bounded(scale, 1, largest);
  const playX = Math.max((width * size - frame.width) / 2, 0);
  const playY = Math.max((height * size - frame.height) / 2, 0);
  return { scale: size, x: bounded(x, -playX, playX), y: bounded(y, -playY, playY) };
}

/** Enlarges so that what lies under `point`, counted from the frame's middle, stays there. */
export function zoom(placement: Placement, factor: number, point: Point): Placement {
  const scale = bounded(placement.scale * factor, 0.7, largest);
  const ratio = scale / placement.scale;
  return {
    scale,
    x: point.x - (point.x - placement.x) * ratio,
    y: point.y - (point.y - placement.y) * ratio,
  };
}

/** The picture to rest at after a swipe by `dx` at `speed` (lengths per millisecond). */
export function afterSwipe(index: number, count: number, dx: number, speed: number, width: number) {
  const far = Math.abs(dx) > width / 3 || (Math.abs(speed) > 0.3 && dx * speed > 0);
  return bounded(far ? index - Math.sign(dx) : index, 0, count - 1);
}
