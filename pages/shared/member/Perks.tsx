/*
 * Draws perks as a wrapping grid of cells, each with an icon in a disc, a title and perhaps a
 * note. The number of columns is worked out anew on each render from the window's width and the
 * grown letter size.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { accentColor, paleAccent } from '#/app/colors';
import { Icon5, Words } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

interface Perk {
  /**
   * Also the key of its cell, so it must be unique within the list.
   */
  title: string;
  icon: string;
  note?: string;
}

/** What members enjoy: four side by side in a card, or as many as there is room for titles of four letters. */
export function Perks({ perks }: { perks: Perk[] }) {
  const room = useWindowDimensions().width - 40;
  // A column needs four letters plus the cell's padding of 4 on both sides. With 350 of room,
  // letters of 12 need 56, which would give 6 and is capped at 4; letters of 24 need 104 and give
  // 3.
  const columns = Math.min(4, Math.floor(room / (4 * DefaultTheme.grown(12) + 8)));
  return (
    <View style={styles.perks}>
      {perks.map(({ title, icon, note }) => (
        <View key={title} style={[styles.perk, { width: `${100 / columns}%` }]}>
          <View style={styles.disc}>
            <Icon5 type="ii" name={icon} size={22} color={accentColor} />
          </View>
          <Words size="small" style={styles.centred}>
            {title}
          </Words>
          {note && (
            <Words size={11} quiet style={styles.centred}>
              {note}
            </Words>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  perks: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginHorizontal: -8 },
  perk: { alignItems: 'center', gap: 4, paddingHorizontal: 4 },
  disc: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: paleAccent },
  centred: { textAlign: 'center' },
});
