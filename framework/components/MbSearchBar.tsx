import { createRef } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { MbTextInput } from '#/framework/components/MbTextInput';
import { t } from '#/framework/core/i18n';
import { Where } from '#/framework/data/Where';
import { Control } from '#/framework/runtime/Control';

interface MbSearchBarProps {
  id: string;
  dataset: string;
  /** The text may stand in any of these. */
  fields: string[];
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
}

/** Narrows a data set to the rows that hold a text. Its condition joins those of others. */
export class MbSearchBar extends Control<MbSearchBarProps> {
  private input = createRef<MbTextInput>();
  private searched = '';

  private get dataSet() {
    return this.page[this.props.dataset];
  }

  updateCondition(text: string) {
    const { id, fields } = this.props;
    const { dataSet } = this;
    if (!text) {
      dataSet.conditionManager.removeCondition(id);
      // A refresh of the list shall not repeat the last search.
      dataSet.lastParam = undefined;
      return;
    }
    const where = new Where({ join: 'or' });
    for (const field of fields) where.like(field, text);
    dataSet.conditionManager.addCondition(id, where);
  }

  search(text = this.searched) {
    this.searched = text;
    return this.dataSet.load(this.dataSet.conditionManager.getCondition());
  }

  cleanCondition() {
    this.input.current?.clean();
    this.updateCondition('');
  }

  private change = (text: string) => {
    this.updateCondition(text);
    // Emptied by its button, the bar waits for another text or for the end of editing.
    if (!text) this.input.current?.focus();
  };

  render() {
    const { placeholder = t('common_search'), style } = this.props;
    return (
      <MbTextInput
        ref={this.input}
        icon={{ type: 'ii', name: 'search', size: 18 }}
        placeholder={placeholder}
        returnKeyType="search"
        onChangeText={this.change}
        onEndEditing={(text) => text !== this.searched && this.search(text)}
        style={[styles.bar, style]}
      />
    );
  }
}

const styles = StyleSheet.create({
  bar: { minHeight: 40, margin: 12, borderRadius: 20, backgroundColor: 'white' },
});
