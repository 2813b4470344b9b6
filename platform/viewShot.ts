import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

export interface ViewShotOptions {
  format?: 'png' | 'jpg';
  /** Of a JPEG, from 0 to 1. */
  quality?: number;
}

/** Takes a picture of a view as it is drawn now, and gives the path of its file. */
export async function captureView(
  view: RefObject<ComponentRef<typeof View> | null>,
  options: ViewShotOptions = {},
): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png', quality: 1, ...options, result: 'tmpfile' });
}
