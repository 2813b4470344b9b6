/*
 * Shows a row of categories that scrolls sideways, and reports a press to its owner, who holds the
 * choice and passes it back as `chosen`. The list has three cases: undefined draws grey discs as
 * placeholders, an empty one leaves a small gap, and a filled one becomes tabs.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, awaitedGround } from '#/app/colors';
import { Touchable } from '#/framework/components/button/Touchable';
import { Strip } from '#/framework/components/list/Strip';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import { Words } from '#/framework/runtime/layout/Words';

export interface Category {
  Fid: string;
  Fname: string;
  Ficon?: string | null;
}

/**
 * Generic, so that `onPress` gives the owner his own kind of row back, with any further fields it
 * has.
 */
interface CategoriesProps<One extends Category> {
  /** Undefined while the categories are on their way. */
  categories?: One[];
  /** The id of the chosen category. */
  chosen?: string;
  onPress: (category: One) => void;
}

/** The goods' categories side by side; the list below shows those of the chosen one. */
export function Categories<One extends Category>({ categories, chosen, onPress }: CategoriesProps<One>) {
  if (!categories) return <AwaitedCategories />;
  // Reached only when the list has come and is empty; the check for undefined must stay above it.
  if (!categories.length) return <View style={styles.none} />;
  return (
    <Strip accessibilityRole="tablist" style={styles.strip} contentContainerStyle={styles.row}>
      {categories.map((category) => {
        // At most one tab is marked as long as the ids differ, and none while `chosen` is
        // undefined.
        const isChosen = category.Fid === chosen;
        return (
          <Touchable
            key={category.Fid}
            role="tab"
            aria-selected={isChosen}
            onPress={() => onPress(category)}
            style={styles.category}
          >
            <View style={[styles.ring, isChosen && styles.chosen]}>
              <View style={styles.disc}>
                <Picture source={pictureUrl(category.Ficon)} resizeMode="cover" />
              </View>
            </View>
            <Words size="small" quiet numberOfLines={1} style={[styles.name, isChosen && styles.chosenName]}>
              {category.Fname}
            </Words>
            <View style={[styles.line, isChosen && { backgroundColor: accentColor }]} />
          </Touchable>
        );
      })}
    </Strip>
  );
}

/** The places of the categories, while those are on their way. */
export const AwaitedCategories = () => (
  <View style={[styles.row, styles.awaited]}>
    {[0, 1, 2].map((key) => (
      <View key={key} style={styles.category}>
        <View style={[styles.disc, styles.awaitedDisc]} />
      </View>
    ))}
  </View>
);

/**
 * The sizes belong together. A disc of 60 with 2 of padding and 2 of border on each side makes a
 * ring of 68, whose radius is 34; the waiting disc has a margin of 4 instead and takes the same
 * 68, so nothing moves when the categories arrive. Ring and line are there for each tab and merely
 * get their colour when chosen. In `row`, growing lets a few categories spread over the whole
 * width.
 */
const styles = StyleSheet.create({
  none: { height: 12 },
  strip: { flexGrow: 0 },
  row: { flexGrow: 1, justifyContent: 'space-evenly', paddingHorizontal: 4 },
  category: { minWidth: 84, maxWidth: 140, minHeight: 112, alignItems: 'center', paddingTop: 8 },
  ring: { padding: 2, borderWidth: 2, borderColor: 'transparent', borderRadius: 34 },
  chosen: { borderColor: accentColor },
  disc: { width: 60, height: 60, borderRadius: 30, overflow: 'hidden' },
  awaited: { flexGrow: 0, flexDirection: 'row' },
  awaitedDisc: { margin: 4, backgroundColor: awaitedGround },
  name: { marginTop: 4, fontWeight: '500' },
  chosenName: { color: accentColor, fontWeight: '700' },
  line: { width: 24, height: 2, marginTop: 4, borderRadius: 1 },
});
