/*
 * Sets one address row out in three lines: marks, consignee and phone first, then the region, then
 * the street. The region's parts are filtered before they are joined, so a missing one leaves no
 * stray dash: "A", "B" and null give "A—B".
 */
import { StyleSheet, Text, View } from 'react-native';
import { accentColor } from '#/app/colors';
import type { Row } from '#/framework/data/entity';
import { Words } from '#/pages/shared/Words';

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
      <Words size="nm" numberOfLines={1} style={styles.name}>
        {address.Fconsignee}
      </Words>
      <Words>{address.Fphone}</Words>
    </View>
    <Words size="small" color="#666">
      {[address.Fprovince, address.Fcity, address.Fcounty].filter(Boolean).join('—')}
    </Words>
    <Words size="small" color="#666" numberOfLines={2}>
      {address.Faddress}
    </Words>
  </View>
);

/**
 * The first line may wrap. Name and tag can shrink when they are long, while `usual` stands after
 * `mark` in its style array and sets the shrinking back to 0, so that "默认" keeps its full width.
 */
const styles = StyleSheet.create({
  lines: { flex: 1, gap: 2 },
  who: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  mark: { flexShrink: 1, paddingHorizontal: 6, borderRadius: 4, overflow: 'hidden', fontSize: 11, lineHeight: 18 },
  usual: { flexShrink: 0, color: 'white', backgroundColor: accentColor },
  tag: { color: accentColor, backgroundColor: '#f6effb' },
  name: { flexShrink: 1, fontWeight: '600' },
});
