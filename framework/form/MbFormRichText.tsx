/*
 * Shows the field's HTML laid out when it is read-only, and otherwise leaves the drawing to the
 * text field it extends, which edits the source.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RichText } from '#/framework/components/richText/RichText';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { orElse } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';
import { TextField } from '#/framework/form/MbFormField';

/** HTML: readers see it laid out, writers its source. */
class RichTextField extends TextField {
  /**
   * Vertical unless the page asks for 'horizontal' by name; a missing `direction` counts as
   * vertical, too.
   */
  protected get isVertical() {
    return this.props.direction !== 'horizontal';
  }

  private get html() {
    const { exps = String } = this.props;
    return String(orElse<ReactNode>(this.text, () => exps(this.text)));
  }

  protected renderContent() {
    if (!this.isReadonly) return super.renderContent();
    const fontSize = DefaultTheme.getSize('font-size-medium');
    // The page's style is spread last, so a font size in it wins over the default. It is flattened
    // first because a style may be a nested array.
    const textStyle = { fontSize, ...StyleSheet.flatten(this.props.contentStyle) };
    return <RichText html={this.html} textStyle={textStyle} style={styles.text} />;
  }
}

const Field = inForm(RichTextField);

/**
 * `rowsNum` stands before the spread so that a page can still pass its own.
 */
export const MbFormRichText = (props: ComponentProps<typeof Field>) => <Field rowsNum={0} {...props} />;

const styles = StyleSheet.create({
  text: { flex: 1, paddingBottom: 10 },
});
