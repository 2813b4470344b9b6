/*
 * Draws a field's choices as a wrapping row of check boxes, replacing the drawing step of its
 * parent class. Ticks are read through `isChosen` at each draw and a press goes back through
 * `onPress`, so this class keeps no choice of its own.
 */
import { StyleSheet, View } from 'react-native';
import { MbCheckBox } from '#/framework/components/choice/MbCheckBox';
import type { TagCloudProps } from '#/framework/components/choice/TagCloud';
import { inForm } from '#/framework/form/inForm';
import { TagField } from '#/framework/form/MbTagView';

class BoxesField extends TagField {
  /**
   * Titles serve as React keys and so must differ from one another, while the index tells which
   * choice was pressed.
   */
  protected draw({ titles, isChosen, onPress, disabled }: TagCloudProps) {
    return (
      <View style={styles.boxes}>
        {titles.map((title, index) => (
          <MbCheckBox
            key={title}
            text={title}
            valueSource="props"
            checked={isChosen(index)}
            enabled={!disabled}
            onCheckedChange={() => onPress(index)}
          />
        ))}
      </View>
    );
  }
}

/** The same choices as check boxes, of which one or several are ticked. */
export const LookupCheckBoxGroup = inForm(BoxesField);

const styles = StyleSheet.create({ boxes: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 } });
