import { StyleSheet, View } from 'react-native';
import { accentColor, faintColor } from '#/app/colors';
import { Icon5, Words } from '#/framework/components';

interface NoticeProps {
  icon: string;
  title: string;
  lines: string[];
  /** Whether a press opens something: an arrow says so. */
  leadsOn?: boolean;
}

/** News of one kind: what it is about, and a word or two of it. */
export const Notice = ({ icon, title, lines, leadsOn }: NoticeProps) => (
  <View style={styles.notice}>
    <View style={styles.badge}>
      <Icon5 type="iconfont_pelv" name={icon} size={24} color="white" />
    </View>
    <View style={styles.text}>
      <Words>{title}</Words>
      {lines.map((line, index) => (
        <Words key={index} size="small" quiet numberOfLines={1}>
          {line}
        </Words>
      ))}
    </View>
    {leadsOn && <Icon5 systemIcon="arrowRight" size={15} color={faintColor} />}
  </View>
);

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  badge: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center', borderRadius: 21, backgroundColor: accentColor },
  text: { flex: 1, gap: 2 },
});
