import { StyleSheet, View } from 'react-native';
import { accentColor, paleAccent } from '#/app/colors';
import { Icon5, Words } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

interface Perk {
  title: string;
  icon: string;
  note?: string;
}

/** What members enjoy: four side by side, unless the words are too large. */
export const Perks = ({ perks }: { perks: Perk[] }) => (
  <View style={styles.perks}>
    {perks.map(({ title, icon, note }) => (
      <View key={title} style={[styles.perk, { minWidth: 4 * DefaultTheme.grown(12) + 4 }]}>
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

const styles = StyleSheet.create({
  perks: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginHorizontal: -8 },
  perk: { width: '25%', alignItems: 'center', gap: 4, paddingHorizontal: 2 },
  disc: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: paleAccent },
  centred: { textAlign: 'center' },
});
