import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbAvatar, Phrases, Words } from '#/framework/components';
import { pictureUrl } from '#/framework/core/files/attachment';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';

export interface PersonProps {
  name?: string | null;
  /** A picture on the server. */
  face?: string | null;
  /** A tap on the face opens it over the whole screen. */
  showsFace?: boolean;
  /** Behind the name. */
  badge?: ReactNode;
  /** Stands under the name, such as when the member wrote, and where. */
  notes?: (string | null | undefined)[];
  /** At the right, beside the name and the notes. */
  children?: ReactNode;
}

/** A member, as others see him. */
export function Person({ name, face, showsFace, badge, notes = [], children }: PersonProps) {
  const url = pictureUrl(face);
  return (
    <View style={styles.person}>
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
          {badge}
        </View>
        <Phrases phrases={notes} size="small" quiet numberOfLines={2} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, gap: 2 },
  // In large letters the badge stands below the name.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  name: { flexShrink: 1 },
});
