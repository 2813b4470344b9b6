import { createRef } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { MbScannerButton } from '#/framework/components/input/MbScannerButton';
import { MbTextInput } from '#/framework/components/input/MbTextInput';
import { t } from '#/framework/core/i18n';
import { Where } from '#/framework/data/Where';
import { Control } from '#/framework/runtime/page/Control';

interface MbSearchBarProps {
  id?: string;
  /** Without a data set the bar is a plain field. */
  dataset?: string;
  /** The fields to search. */
  fields?: string[];
  placeholder?: string;
  /** Whether there is a button that scans a code to search for. */
  showQrScan?: boolean;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** Narrows a data set to the rows that hold a text. Its condition joins those of others. */
export class MbSearchBar extends Control<MbSearchBarProps> {
  private input = createRef<MbTextInput>();
  /** The text that was searched for last, unless the page has emptied the bar since. */
  private searched?: string = '';

  private get dataSet() {
    const { dataset, fields } = this.props;
    return dataset && fields?.length ? this.page[dataset] : undefined;
  }

  updateCondition(text: string) {
    const { id, dataSet } = this;
    if (!dataSet) return;
    if (!text) {
      dataSet.conditionManager.removeCondition(id);
      // Without this a refresh of the list would repeat the last search.
      if (this.searched) dataSet.asked = undefined;
      return;
    }
    const where = new Where({ join: 'or' });
    for (const field of this.props.fields!) addSearch(where, field, text, dataSet.getField(field)?.lookup);
    dataSet.conditionManager.addCondition(id, where);
  }

  search(text = this.searched) {
    this.searched = text;
    return this.dataSet?.load(this.dataSet.conditionManager.getCondition());
  }

  cleanCondition() {
    this.input.current?.clean();
    this.updateCondition('');
    this.searched = undefined;
  }

  /** Searches for a text that was not typed, such as a scanned one. */
  onEndEditing(text: string) {
    if (!text) return;
    this.input.current?.setValue(text);
    this.updateCondition(text);
    void this.search(text);
  }

  private change = (text: string) => {
    this.updateCondition(text);
    // After a press on ✕ the bar waits for another text, or for the end of editing.
    if (!text) this.input.current?.focus();
  };

  render() {
    const { placeholder = t('common_search'), showQrScan, style, inputStyle } = this.props;
    const bar = (
      <MbTextInput
        ref={this.input}
        icon={{ type: 'ii', name: 'search', size: 18 }}
        placeholder={placeholder}
        returnKeyType="search"
        onChangeText={this.change}
        onEndEditing={(text) => (text !== this.searched || this.dataSet?.standing === 'failed') && this.search(text)}
        inputStyle={inputStyle}
        style={[styles.bar, showQrScan ? styles.beside : style]}
      />
    );
    if (!showQrScan) return bar;
    return (
      <View style={[styles.line, style]}>
        {bar}
        <MbScannerButton icon={{ type: 'ii', name: 'scan' }} scanCallback={(text) => this.onEndEditing(text)} />
      </View>
    );
  }
}

interface Names {
  rows?: Record<string, any>[];
  label?: string;
  returnFields: Record<string, string>;
}

/** Where a field's values stand for other texts, those are meant in which the text stands. */
function addSearch(where: Where, field: string, text: string, { rows, label, returnFields }: Names = { returnFields: {} }) {
  if (!rows || !label) return where.like(field, text);
  const values = rows.filter((row) => String(row[label]).includes(text)).map((row) => row[returnFields[field]]);
  // Where no value matches, the text itself is sought, so that no row passes: without a condition all would.
  for (const value of values.length ? values : [text]) where.eq(field, value);
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  beside: { flex: 1 },
  bar: { minHeight: 40, margin: 12, borderRadius: 20, backgroundColor: 'white' },
});
