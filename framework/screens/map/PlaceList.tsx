/*
 * Lists places by name and address and ticks the chosen one. The list keeps no choice of its own:
 * a tap hands the place to `choose`, and the tick moves once the caller passes that place back as
 * `chosen`.
 */
import { FlatList, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';
import type { Place } from '#/platform/places';

interface PlaceListProps {
  /**
   * No two may share both name and address, as these make up the row's key. Two branches of one
   * name at different addresses are fine.
   */
  places: Place[];
  /**
   * Must be the very object from `places`: rows compare with `===`, so a copy with the same
   * content gets no tick.
   */
  chosen?: Place;
  choose: (place: Place) => void;
  /** The text to show when there are no places. */
  hint?: string;
  /**
   * Applied after the list's own style, so a background given here replaces the white.
   */
  style?: StyleProp<ViewStyle>;
}

/** Places, one of which is chosen. */
export const PlaceList = ({ places, chosen, choose, hint, style }: PlaceListProps) => (
  <FlatList
    data={places}
    keyExtractor={({ name, address }) => `${name} ${address}`}
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode="on-drag"
    ListEmptyComponent={
      <Words quiet style={styles.hint}>
        {hint}
      </Words>
    }
    style={[styles.list, style]}
    renderItem={({ item }) => (
      <PressArea accessibilityState={{ selected: item === chosen }} onPress={() => choose(item)} style={styles.place}>
        <View style={styles.words}>
          <Words size="medium" numberOfLines={1}>
            {item.name}
          </Words>
          <Words size="small" quiet numberOfLines={1}>
            {item.address}
          </Words>
        </View>
        {item === chosen && <Icon5 type="ii" name="checkmark" size={22} color={DefaultTheme.themeColor} />}
      </PressArea>
    )}
  />
);

/**
 * `flex: 1` on `words` leaves the tick its room and cuts a long name short.
 */
const styles = StyleSheet.create({
  list: { backgroundColor: 'white' },
  hint: { padding: 24, textAlign: 'center' },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.lineColor,
  },
  words: { flex: 1, gap: 4 },
});
