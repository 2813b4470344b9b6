import { ScrollView, StyleSheet, View } from 'react-native';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { writeCard } from '#/framework/jim/people/cards';
import { MbQRCode } from '#/framework/media/MbQRCode';
import { Words } from '#/framework/runtime/layout/Words';

interface QRCardProps {
  /** The member's or the group's id. A guest has none, and no card. */
  id?: string;
  name: string;
  isGroup?: boolean;
  /** A text that says what the code is for. */
  hint: string;
}

/** Somebody's card as a code, for others to scan. */
export function QRCard({ id, name, isGroup = false, hint }: QRCardProps) {
  if (!id) return null;
  return (
    <ScrollView contentContainerStyle={styles.room}>
      <View style={styles.card}>
        <View style={styles.head}>
          <JIMAvatar userId={id} title={name} isGroupChat={isGroup} size={56} />
          <Words size="large" strong numberOfLines={2} style={styles.name}>
            {name}
          </Words>
        </View>
        <MbQRCode value={writeCard({ id, name, isGroup })} size={260} logo={JIMConfig.logo} logoSize={46} />
        <Words size="small" quiet style={styles.hint}>
          {hint}
        </Words>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  room: { flexGrow: 1, justifyContent: 'center', padding: 12 },
  card: { alignItems: 'center', gap: 20, paddingVertical: 28, paddingHorizontal: 16, borderRadius: 12, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, maxWidth: '100%' },
  name: { flexShrink: 1 },
  hint: { textAlign: 'center' },
});
