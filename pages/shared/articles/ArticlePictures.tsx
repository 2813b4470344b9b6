import { StyleSheet } from 'react-native';
import { MbImage, Strip } from '#/framework/components';
import { mediaUrls } from '#/framework/core/files/attachment';

/** The pictures of an article, side by side. A tap opens one over the whole screen. */
export function ArticlePictures({ value }: { value?: string | null }) {
  const pictures = mediaUrls(value);
  if (!pictures.length) return null;
  return (
    <Strip contentContainerStyle={styles.pictures}>
      {pictures.map((url, index) => (
        <MbImage key={index} url={url} tapViewer accessibilityLabel={`图片${index + 1}`} resizeMode="cover" style={styles.picture} />
      ))}
    </Strip>
  );
}

const styles = StyleSheet.create({
  pictures: { gap: 10 },
  picture: { width: 90, height: 90, borderRadius: 8 },
});
