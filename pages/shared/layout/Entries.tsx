import { StyleSheet, View } from 'react-native';
import { textColor } from '#/app/colors';
import { Icon5, MbBadge, Touchable, Words } from '#/framework/components';

interface Entry {
  title: string;
  icon: string;
  /** What waits there. */
  count?: number | null;
  id?: string;
  push?: string;
  onPress?: () => void;
}

interface EntriesProps {
  entries: Entry[];
  /** So many side by side; otherwise all of them. */
  columns?: number;
}

/** Ways on, side by side. */
export const Entries = ({ entries, columns = entries.length }: EntriesProps) => (
  <View style={styles.entries}>
    {entries.map(({ title, icon, count, ...press }) => {
      const waiting = Number(count) > 0 && (Number(count) > 99 ? '99+' : count);
      return (
        <Touchable
          key={title}
          {...press}
          accessibilityLabel={waiting ? `${title} ${waiting}` : title}
          style={[styles.entry, { width: `${100 / columns}%` }]}
        >
          <View>
            <Icon5 type="ii" name={icon} size={24} color={textColor} />
            {waiting && <MbBadge value={waiting} isAtCorner />}
          </View>
          <Words size="small" color={textColor} style={styles.title}>
            {title}
          </Words>
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  entries: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -8, marginBottom: -8 },
  entry: { alignItems: 'center', gap: 4, minHeight: 44, paddingVertical: 8 },
  title: { textAlign: 'center' },
});
