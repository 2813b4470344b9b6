/*
 * Lays out one person as a card with the face on the left, the name and an optional note in the
 * middle, and whatever the caller passes as children on the right.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbAvatar, Words } from '#/framework/components';
import { pictureUrl } from '#/framework/core/files/attachment';
import { Card } from '#/pages/shared/layout/Card';

/**
 * Name and face may be null, so a row's values can be passed as they are.
 */
interface PersonProps {
  name?: string | null;
  /**
   * A stored picture reference, which pictureUrl turns into the avatar's source.
   */
  face?: string | null;
  /** Behind the name. */
  badge?: ReactNode;
  /** Under it. */
  note?: string;
  /** At the other end. */
  children?: ReactNode;
}

/** One of those who have to do with the member. */
export const Person = ({ name, face, badge, note, children }: PersonProps) => (
  <Card listed style={styles.person}>
    <MbAvatar rounded size={48} source={pictureUrl(face)} />
    <View style={styles.text}>
      <View style={styles.line}>
        <Words size="medium" strong numberOfLines={1} style={styles.name}>
          {name}
        </Words>
        {badge}
      </View>
      {note && (
        <Words size="small" quiet>
          {note}
        </Words>
      )}
    </View>
    {children}
  </Card>
);

/**
 * The name may shrink and is cut to one line, so a long one does not push the badge out. flex: 1
 * on the text moves the children to the far end.
 */
const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  text: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
});
