import { StyleSheet, Text, View } from 'react-native';
import { accentColor } from '#/app/colors';
import type { Row } from '#/framework/data/entity';

/** Who gets the goods, and where. */
export const AddressLines = ({ address }: { address: Row }) => (
  <View style={styles.lines}>
    <View style={styles.who}>
      {address.Fdefault && <Text style={[styles.mark, styles.usual]}>默认</Text>}
      {address.Ftag && (
        <Text numberOfLines={1} style={[styles.mark, styles.tag]}>
          {address.Ftag}
        </Text>
      )}
      <Text numberOfLines={1} style={styles.name}>
        {address.Fconsignee}
      </Text>
      <Text style={styles.phone}>{address.Fphone}</Text>
    </View>
    <Text style={styles.place}>{[address.Fprovince, address.Fcity, address.Fcounty].filter(Boolean).join('—')}</Text>
    <Text numberOfLines={2} style={styles.place}>
      {address.Faddress}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  lines: { flex: 1, gap: 4 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  mark: { flexShrink: 1, paddingHorizontal: 6, borderRadius: 4, overflow: 'hidden', fontSize: 11, lineHeight: 18 },
  usual: { flexShrink: 0, color: 'white', backgroundColor: accentColor },
  tag: { color: accentColor, backgroundColor: '#f6effb' },
  name: { flexShrink: 1, color: '#222', fontSize: 16, fontWeight: '600' },
  phone: { color: '#222', fontSize: 15 },
  place: { color: '#666', fontSize: 13, lineHeight: 18 },
});
