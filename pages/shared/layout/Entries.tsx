import { StyleSheet, View } from 'react-native';
import { textColor } from '#/app/colors';
import { Icon5, MbBadge, Touchable, Words } from '#/framework/components';

interface Entry {
  title: string;
  icon: string;
  /** How many things wait there: a badge on the icon. */
  count?: number | null;
  id?: string;
  push?: string;
  onPress?: () => void;
}

interface EntriesProps {
  entries: Entry[];
  /** How many stand side by side; without it all of them do. */
  columns?: number;
}

/** Icons with a title, side by side, that lead to other pages. */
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
