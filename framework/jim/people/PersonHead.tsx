/*
 * Draws a white card with the avatar on the left and the name on the right, and a quiet note below
 * the name unless the note is missing or empty.
 */
import { StyleSheet, View } from 'react-native';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { Words } from '#/framework/runtime/layout/Words';

interface PersonHeadProps {
  /**
   * Goes to the avatar only; it is not shown as text.
   */
  userId: string;
  name?: string;
  photo?: string;
  isGroupChat?: boolean;
  /** A text below the name. */
  note?: string;
}

/** The head of a screen about a person or a group. */
export const PersonHead = ({ userId, name, photo, isGroupChat, note }: PersonHeadProps) => (
  <View style={styles.card}>
    <JIMAvatar userId={userId} title={name} photo={photo} isGroupChat={isGroupChat} size={64} />
    <View style={styles.words}>
      <Words size="large" strong numberOfLines={2}>
        {name}
      </Words>
      {!!note && <Words quiet>{note}</Words>}
    </View>
  </View>
);

/**
 * The words take the width the avatar leaves, so a long name wraps and is cut after two lines
 * instead of pushing out of the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: 12,
    marginTop: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: 'white',
  },
  words: { flex: 1, gap: 4 },
});
