import { bounded } from '#/framework/core/values/bounded';

interface Size {
  width: number;
  height: number;
}

interface Place extends Size {
  x: number;
  y: number;
}

const largest = { width: 160, height: 240 };
/** The least side of a picture, so that a finger can hit it. */
const least = 44;

/** The room for a picture or film, known before its file has come. The sender's phone tells the size, which may be nonsense. */
export function shownSize(extras?: Record<string, any>): Size {
  const known = [Number(extras?.width), Number(extras?.height)];
  const [width, height] = known.every((side) => side > 0 && side < Infinity) ? (known as [number, number]) : [100, 80];
  const scale = Math.min(1, largest.width / width, largest.height / height);
  return { width: Math.max(Math.round(width * scale), least), height: Math.max(Math.round(height * scale), least) };
}

/** The distance of the menu from its bubble, and the least one from the screen's edge. */
const gap = 10;

/**
 * The place of a message's menu: above the bubble or, without room there, below it. On a bubble as high as the screen the
 * menu lies in the middle, without an arrow.
 */
export function menuPlace(bubble: Place, menu: Size, screen: Place) {
  const bottom = screen.y + screen.height;
  const middle = bubble.x + bubble.width / 2;
  const left = bounded(middle - menu.width / 2, gap, Math.max(screen.width - menu.width - gap, gap));
  const [above, below] = [bubble.y - menu.height - gap, bubble.y + bubble.height + gap];
  const side = above >= screen.y ? 'above' : below + menu.height <= bottom ? 'below' : undefined;
  const seen = (Math.max(bubble.y, screen.y) + Math.min(bubble.y + bubble.height, bottom)) / 2;
  return {
    side,
    left,
    top: side === 'above' ? above : side === 'below' ? below : seen - menu.height / 2,
    /** Where the arrow points, from the menu's left edge. */
    arrow: bounded(middle - left, 2 * gap, menu.width - 2 * gap),
  };
}
