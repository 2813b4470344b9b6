import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { PressArea } from '#/framework/components/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { chosenIn, toggleChoice } from '#/framework/components/choices';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';

interface TagProps {
  /** Of each tag's text. */
  itemStyle?: StyleProp<TextStyle>;
}

/** The choices that the record's definition offers for the field, as tags. A second tap takes one back. */
class TagField extends FormField<TagProps> {
  private toggle(choice: string) {
    this.onEndEditing(toggleChoice(this.getShownValue(), choice, this.definition?.multiSelect));
  }

  protected renderContent() {
    const { definition } = this;
    const choices: string[] = definition?.choices ?? [];
    const multiSelect: boolean = definition?.multiSelect;
    const chosen = chosenIn(this.getShownValue(), multiSelect);
    const fontSize = DefaultTheme.getSize('font-size-normal');
    return (
      <View style={styles.tags}>
        {choices.map((choice) => {
          const isChosen = chosen.includes(choice);
          return (
            <PressArea
              key={choice}
              accessibilityRole={multiSelect ? 'checkbox' : 'radio'}
              aria-checked={isChosen}
              disabled={this.isReadonly}
              hitSlop={4}
              onPress={() => this.toggle(choice)}
              style={[styles.tag, isChosen && { backgroundColor: DefaultTheme.themeColor }]}
            >
              <Text allowFontScaling={false} style={[styles.text, { fontSize }, this.props.itemStyle, isChosen && styles.chosen]}>
                {choice}
              </Text>
            </PressArea>
          );
        })}
      </View>
    );
  }
}

export const MbTagView = inForm(TagField);

const styles = StyleSheet.create({
  tags: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingVertical: 8 },
  tag: { minHeight: 32, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 16, backgroundColor: '#f2f2f5' },
  text: { color: '#444' },
  chosen: { color: 'white' },
});
