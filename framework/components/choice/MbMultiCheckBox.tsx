/*
 * Draws a row of check boxes and keeps the ticked keys in its own state. The entries from the
 * props are turned into key and text pairs once, at construction, and again when a page calls
 * `setValue`. A press goes through `toggle`, where `choose` works out the new list of keys, and
 * the page's handler hears of it once the state is set.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { choose } from '#/framework/components/choice/choices';
import { MbCheckBox } from '#/framework/components/choice/MbCheckBox';
import { Control } from '#/framework/runtime/page/Control';

interface Entry {
  key: string;
  value: string;
}

/** Texts by their keys, a list of texts, or entries. */
type Items = Record<string, string | Entry> | readonly (string | Entry)[];

interface MultiCheckBoxProps {
  items?: Items;
  multiSelect?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Gets the keys of the ticked boxes. */
  onValueChanged?: (keys: string[]) => void;
}

interface MultiCheckBoxState {
  items: Entry[];
  selectedItems: string[];
}

/** Check boxes side by side. */
export class MbMultiCheckBox extends Control<MultiCheckBoxProps, MultiCheckBoxState> {
  /**
   * A plain text takes its position or record key as key: ['a', 'b'] gives the keys '0' and '1'.
   * An entry passes through with its own key, whatever key it stands under.
   */
  static formatValue = (items: Items = []): Entry[] =>
    Object.entries(items).map(([key, value]) => (typeof value === 'string' ? { key, value } : value));

  state: MultiCheckBoxState = { items: MbMultiCheckBox.formatValue(this.props.items), selectedItems: [] };

  /** Shows other boxes. Ticked keys stay ticked. */
  setValue(items: Items) {
    // Leaves `selectedItems` alone, so `getValue` can still return keys that no longer have a box.
    this.setState({ items: MbMultiCheckBox.formatValue(items) });
  }

  getValue() {
    return this.state.selectedItems;
  }

  private toggle(key: string) {
    const selectedItems = choose(this.state.selectedItems, key, this.props);
    this.setState({ selectedItems }, () => this.fire('onValueChanged', selectedItems));
  }

  render() {
    const { items, selectedItems } = this.state;
    return (
      <View style={[styles.boxes, this.props.style]}>
        {items.map(({ key, value }) => (
          <MbCheckBox
            key={key}
            text={value}
            valueSource="props"
            checked={selectedItems.includes(key)}
            onCheckedChange={() => this.toggle(key)}
          />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({ boxes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 } });
