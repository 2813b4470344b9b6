/*
 * Lays out an address in three rows: name, phone and marks, then the region, then the street. The
 * marks appear only when the address is the default one or has a tag. Empty parts of the region
 * are dropped before joining, so an address without a county gives two parts with one dash and no
 * dash at the end.
 */
import { StyleSheet, Text, View } from 'react-native';
import { accentColor } from '#/pages/shared/colors';
import type { Address } from '../../func/Checkout';

/** Who gets the goods, and where. */
export const AddressLines = ({ address }: { address: Address }) => (
  <View style={styles.lines}>
    <View style={styles.who}>
      <Text numberOfLines={1} style={styles.name}>
        {address.Fconsignee}
      </Text>
      <Text style={styles.phone}>{address.Fphone}</Text>
      {address.Fdefault && <Text style={[styles.mark, styles.usual]}>默认</Text>}
      {address.Ftag && (
        <Text numberOfLines={1} style={[styles.mark, styles.tag]}>
          {address.Ftag}
        </Text>
      )}
    </View>
    <Text style={styles.place}>{[address.Fprovince, address.Fcity, address.Fcounty].filter(Boolean).join('—')}</Text>
    <Text numberOfLines={2} style={styles.place}>
      {address.Faddress}
    </Text>
  </View>
);

/**
 * In a narrow row the name and the tag give way, while usual sets flexShrink back to 0 and so must
 * come after mark.
 */
const styles = StyleSheet.create({
  lines: { gap: 4 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, color: '#222', fontSize: 16, fontWeight: '600' },
  phone: { color: '#222', fontSize: 15 },
  mark: { flexShrink: 1, paddingHorizontal: 6, borderRadius: 4, overflow: 'hidden', fontSize: 11, lineHeight: 18 },
  usual: { flexShrink: 0, color: 'white', backgroundColor: accentColor },
  tag: { color: accentColor, backgroundColor: '#f6effb' },
  place: { color: '#666', fontSize: 13, lineHeight: 18 },
});
