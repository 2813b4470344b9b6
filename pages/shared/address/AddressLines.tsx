/*
 * Sets one address row out in three lines: name, phone and marks, then the region, then the street
 * in at most two lines. The tag and the usual mark are drawn only if the row has them, and the
 * texts take their sizes from `Words` and `Phrases`, not from the styles here.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, paleAccent } from '#/app/colors';
import type { Row } from '#/framework/data/entity';
import { Phrases } from '#/framework/runtime/layout/Phrases';
import { Words } from '#/framework/runtime/layout/Words';

/** Who gets the goods, and where. */
export const AddressLines = ({ address }: { address: Row }) => (
  <View style={styles.lines}>
    <View style={styles.who}>
      <Words size="medium" strong style={styles.name}>
        {address.Fconsignee}
      </Words>
      <Words>{address.Fphone}</Words>
      {address.Ftag && (
        <Words size="small" color={accentColor} style={[styles.mark, styles.tag]}>
          {address.Ftag}
        </Words>
      )}
      {/* The mark "默认" stands last, since it may arrive after the rest and must not move it. */}
      {address.Fdefault && (
        <Words size="small" color="white" style={[styles.mark, styles.usual]}>
          默认
        </Words>
      )}
    </View>
    <Phrases phrases={[address.Fprovince, address.Fcity, address.Fcounty]} joint="—" size="small" quiet />
    <Words size="small" quiet numberOfLines={2}>
      {address.Faddress}
    </Words>
  </View>
);

/**
 * `mark` gives both marks their shape, and `usual` and `tag` add just the ground. The first line
 * wraps when it is full; name and marks may also shrink, so a long one does not push past the edge
 * of the card.
 */
const styles = StyleSheet.create({
  lines: { flex: 1, gap: 2 },
  who: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  mark: { flexShrink: 1, paddingHorizontal: 6, borderRadius: 4, overflow: 'hidden' },
  usual: { backgroundColor: accentColor },
  tag: { backgroundColor: paleAccent },
  name: { flexShrink: 1 },
});
