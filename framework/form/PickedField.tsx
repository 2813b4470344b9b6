/*
 * Draws the text of a picked value with a clear button and an arrow, and leaves it to subclasses
 * to open their sheet or page in `press`. The result comes back later through `onEndEditing`.
 */
import { StyleSheet, View } from 'react-native';
import { ClearButton } from '#/framework/components/input/ClearButton';
import { t } from '#/framework/core/i18n';
import { FormField } from '#/framework/form/FormField';
import { Icon5 } from '#/framework/runtime/icons/Icon5';

/** A field whose value is chosen on a sheet: a tap anywhere on it opens the sheet. */
export abstract class PickedField<Props = {}> extends FormField<Props> {
  protected readonly saysWhy = true;

  protected abstract press(): void;

  protected get prompt() {
    return t('EnumView_defaultTitle');
  }

  /**
   * Read-only fields show the text alone. Clearing sends null through `onEndEditing`, the same way
   * as a pick, so subclasses must cope with null there.
   */
  protected renderContent() {
    const { text } = this;
    return (
      <>
        {this.renderText(text)}
        {!this.isReadonly && (
          <View style={styles.icons}>
            {!!text && !this.isRequired && <ClearButton onPress={() => this.onEndEditing(null)} />}
            <Icon5 type="ii" name="chevron-forward" size={16} color="#bbb" />
          </View>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({ icons: { flexDirection: 'row', alignItems: 'center' } });
