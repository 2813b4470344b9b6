export interface NaturalSize {
  width: number;
  height: number;
  orientation: 'portrait' | 'landscape';
}

/** The size that a video was made in. */
export const naturalSize = (width = 0, height = 0): NaturalSize => ({
  width,
  height,
  orientation: width > height ? 'landscape' : 'portrait',
});
