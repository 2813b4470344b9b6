import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { goldInk } from '#/app/colors';
import { MbAvatar, Words } from '#/framework/components';
import { pictureUrl } from '#/framework/core/files/attachment';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';

interface AuthorProps {
  name?: string | null;
  /** A picture on the server. */
  face?: string | null;
  /** A tap on the face opens it over the whole screen. */
  showsFace?: boolean;
  tag?: string | null;
  when?: string | null;
  place?: string | null;
  /** At the other end of the line. */
  children?: ReactNode;
}

/** Who has written something, when and where. */
export function Author({ name, face, showsFace, tag, when, place, children }: AuthorProps) {
  const url = pictureUrl(face);
  return (
    <View style={styles.author}>
      <MbAvatar
        rounded
        size={48}
        resizeMode="cover"
        source={url}
        accessibilityLabel={`${name ?? ''}的头像`}
        onPress={showsFace && url ? () => SiblingModal.showImageViewer([{ url }]) : undefined}
      />
      <View style={styles.text}>
        <View style={styles.line}>
          <Words size="medium" strong numberOfLines={1} style={styles.name}>
            {name}
          </Words>
          {tag ? (
            <Words size="small" color={goldInk} numberOfLines={1} style={styles.name}>
              {tag}
            </Words>
          ) : null}
        </View>
        <Words size="small" quiet>
          {[when, place].filter(Boolean).join('  ')}
        </Words>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  author: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, gap: 2 },
  // Letters too large to stand side by side stand one below the other.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  name: { flexShrink: 1 },
});
