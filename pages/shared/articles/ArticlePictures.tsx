import { ScrollView, StyleSheet } from 'react-native';
import { MbImage, PressArea } from '#/framework/components';
import { mediaUrls } from '#/framework/core/files/attachment';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';

/** The pictures of an article, side by side. A tap opens them over the whole screen. */
export function ArticlePictures({ value }: { value?: string | null }) {
  const pictures = mediaUrls(value).map((url) => ({ url }));
  if (!pictures.length) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pictures}>
      {pictures.map(({ url }, index) => (
        <PressArea key={index} accessibilityLabel={`图片${index + 1}`} onPress={() => SiblingModal.showImageViewer(pictures, index)}>
          <MbImage url={url} resizeMode="cover" style={styles.picture} />
        </PressArea>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pictures: { gap: 10 },
  picture: { width: 90, height: 90, borderRadius: 8 },
});
