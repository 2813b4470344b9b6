import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { RichText } from '#/framework/components/richText/RichText';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { inForm } from '#/framework/form/inForm';
import { TextField } from '#/framework/form/MbFormField';

interface RichTextProps {
  /** Turns the value into the HTML that is read. */
  exps?: (html: string) => string;
}

/** HTML: readers see it laid out, writers its source. */
class RichTextField extends TextField<RichTextProps> {
  protected get isVertical() {
    return this.props.direction !== 'horizontal';
  }

  private get html() {
    const html = String(this.getShownValue() ?? '');
    try {
      return this.props.exps?.(html) ?? html;
    } catch {
      return html;
    }
  }

  protected renderContent() {
    if (!this.isReadonly) return super.renderContent();
    const fontSize = DefaultTheme.getSize('font-size-medium');
    const textStyle = { fontSize, ...StyleSheet.flatten(this.props.contentStyle) };
    return <RichText html={this.html} textStyle={textStyle} style={styles.text} />;
  }
}

const Field = inForm(RichTextField);

export const MbFormRichText = (props: ComponentProps<typeof Field>) => <Field rowsNum={0} {...props} />;

const styles = StyleSheet.create({
  text: { flex: 1, paddingBottom: 10 },
});
