/*
 * Draws the view's DOM element onto a canvas, encodes it as PNG or JPEG, and answers with what
 * files.adopt gives for the blob.
 */
import { files } from './files';
import type * as phone from './viewShot';

export const captureView: typeof phone.captureView = async (view, { format = 'png', quality = 1 } = {}) => {
  const { default: draw } = await import('html2canvas-pro');
  const canvas = await draw(view.current as unknown as HTMLElement, { useCORS: true, logging: false });
  const type = format === 'jpg' ? 'image/jpeg' : 'image/png';
  const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, quality));
  // A canvas without width or height, for one, gives null.
  if (!picture) throw new Error('The view could not be drawn');
  return files.adopt(picture, `${Date.now()}.${format}`);
};
