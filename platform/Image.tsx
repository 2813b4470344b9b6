import { Image as PhoneImage } from 'expo-image';
import { StyleSheet } from 'react-native';

export interface ImageProps {
  source: string | number | { uri?: string; headers?: Record<string, string> };
  /** Where the same picture is to be had in other widths. A browser takes the one that fits. */
  smaller?: Record<number, string>;
  fit?: 'fill' | 'contain' | 'cover' | 'scale-down';
  /** Milliseconds in which it appears once it is there. */
  transition?: number;
  accessibilityLabel?: string;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
}

/** A picture that fills the view around it. */
export const Image = ({ fit, smaller: _sizes, onLoad, ...rest }: ImageProps) => (
  <PhoneImage {...rest} contentFit={fit} onLoad={({ source }) => onLoad?.(source)} style={StyleSheet.absoluteFill} />
);

/** Has it at hand for what will show it so wide. One that cannot be had keeps nobody waiting. */
export async function fetchPicture(address: string, _smaller: ImageProps['smaller'], _width: number): Promise<void> {
  await PhoneImage.prefetch(address).catch(() => {});
}
