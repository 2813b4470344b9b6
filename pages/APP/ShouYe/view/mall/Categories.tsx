import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { Picture } from '#/framework/components/Picture';
import { PressArea } from '#/framework/components/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { pictureUrl } from '#/framework/core/files/attachment';

export interface Category {
  Fid: string;
  Fname: string;
  Ficon?: string;
}

interface CategoriesProps {
  /** Absent while they are on their way. */
  categories?: Category[];
  /** The id of the chosen one. */
  chosen?: string;
  onPress: (category: Category) => void;
}

export const categoriesHeight = 112;

/** The goods' categories side by side; the list below shows those of the chosen one. */
export function Categories({ categories, chosen, onPress }: CategoriesProps) {
  if (categories && !categories.length) return <View style={styles.none} />;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {categories
        ? categories.map((category) => {
            const isChosen = category.Fid === chosen;
            return (
              <PressArea
                key={category.Fid}
                accessibilityRole="tab"
                aria-selected={isChosen}
                onPress={() => onPress(category)}
                style={styles.category}
              >
                <View style={[styles.ring, isChosen && styles.chosen]}>
                  <View style={styles.disc}>
                    <Picture source={pictureUrl(category.Ficon)} resizeMode="cover" />
                  </View>
                </View>
                <Text
                  numberOfLines={1}
                  style={[styles.name, { fontSize: DefaultTheme.getSize('font-size-small') }, isChosen && styles.chosenName]}
                >
                  {category.Fname}
                </Text>
                <View style={[styles.line, isChosen && { backgroundColor: accentColor }]} />
              </PressArea>
            );
          })
        : Array.from({ length: 3 }, (_, key) => (
            <View key={key} style={styles.category}>
              <View style={styles.ring}>
                <View style={styles.disc} />
              </View>
            </View>
          ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  none: { height: 12 },
  strip: { flexGrow: 0 },
  row: { flexGrow: 1, justifyContent: 'space-evenly', paddingHorizontal: 4 },
  category: { minWidth: 84, minHeight: categoriesHeight, alignItems: 'center', paddingTop: 8 },
  ring: { padding: 2, borderWidth: 2, borderColor: 'transparent', borderRadius: 34 },
  chosen: { borderColor: accentColor },
  disc: { width: 60, height: 60, borderRadius: 30, overflow: 'hidden', backgroundColor: '#ECE8EF' },
  name: { marginTop: 4, color: '#666', fontWeight: '500' },
  chosenName: { color: accentColor, fontWeight: '700' },
  line: { width: 24, height: 2, marginTop: 4, borderRadius: 1 },
});
