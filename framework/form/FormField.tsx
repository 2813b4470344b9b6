import { createContext, useContext, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { MbDataComponent, type DataProps } from '#/framework/components/MbDataComponent';
import { PressArea } from '#/framework/components/PressArea';
import { rowOf } from '#/framework/components/row';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import type { Collection } from '#/framework/data/Collection';
import type { Row } from '#/framework/data/entity';
import type { Model } from '#/framework/data/Model';
import type { ValidateError } from '#/framework/data/validation';
import { asStored } from '#/framework/form/asStored';
import { Colors } from '#/framework/runtime/cm';

/** What every form field takes. In a list row `field` means the row's own value, in a form that of its data set. */
export interface FieldProps extends DataProps {
  id?: string;
  /** The record model's label, unless the page says another. */
  title?: string;
  hiddenTitle?: boolean;
  placeholder?: string;
  readonly?: boolean;
  /** The record cannot be saved without it, whatever its model says. */
  required?: boolean;
  /** Whether the content stands beside the title or below it. */
  direction?: 'horizontal' | 'vertical';
  style?: StyleProp<ViewStyle>;
  /** Of the text that shows the value. */
  contentStyle?: StyleProp<TextStyle>;
  /** Each time the member has finished, changed or not. */
  onEndEditing?: (value: any) => void;
}

interface FieldState {
  /** Given by the page or typed, and not in the record yet. */
  value?: any;
  isTyping?: boolean;
  isHidden?: boolean;
  /** Why the last input was refused. */
  refusal?: string;
}

/**
 * One field of a record: its title, and what shows and changes its value. The kinds of fields add the content.
 * What the member enters goes into the record, which is made when there is none.
 */
export abstract class FormField<Props = {}> extends MbDataComponent<FieldProps & Props, FieldState> {
  private listening?: { remove(): void };

  componentDidMount() {
    super.componentDidMount();
    const { field, required } = this.props;
    if (field && required) this.store?.setFieldRequired(field, true);
    this.listening = this.store?.on('validateerror', (_store, failure) => this.markFailure(failure));
  }

  componentWillUnmount() {
    this.listening?.remove();
    super.componentWillUnmount();
  }

  // The record

  protected get store(): Collection | undefined {
    const { dataset } = this.props;
    return dataset ? this.page?.[dataset] : (rowOf(this.holder)?.model as Model | undefined)?.store;
  }

  /** Nothing while the data set is empty. */
  protected get record(): Model | undefined {
    const { dataset } = this.props;
    return dataset ? this.page?.[dataset]?.getCurModel() : (rowOf(this.holder)?.model as Model | undefined);
  }

  protected get definition() {
    return this.store?.getField(this.props.field ?? '');
  }

  /** Whatever the field fills. */
  protected get fields(): string[] {
    return [this.props.field ?? ''];
  }

  get isReadonly(): boolean {
    const { field = '', readonly } = this.props;
    if (this.store?.isReadonly()) return true;
    return this.record?.readonlyCfg[field] ?? !!(readonly || this.definition?.readonly);
  }

  // What the data set and the page call

  /** Changes what is shown, not the record. */
  setValue(value: any) {
    this.setState({ value, refusal: undefined });
  }

  /** The data set tells that it sees the field differently now. */
  setReadonly() {
    this.forceUpdate();
  }

  setRequired() {
    this.forceUpdate();
  }

  show() {
    this.setState({ isHidden: false });
  }

  hide() {
    this.setState({ isHidden: true });
  }

  /** Takes what the member has entered. Screens that get a value for the field call it, too. */
  onEndEditing(value: any) {
    this.write(this.valuesFor(value));
    this.fire('onEndEditing', value);
  }

  /** What the value means for the record. */
  protected valuesFor(value: any): Row {
    return { [this.props.field ?? '']: value };
  }

  getShownValue() {
    const { value = this.state.value } = this.props;
    return value === undefined ? this.getCurValue() : value;
  }

  isEmpty() {
    const value = this.getShownValue();
    return value === undefined || value === null || value === '';
  }

  // Writing

  protected ensureRecord(): Model | undefined {
    const row = rowOf(this.holder);
    if (!this.props.dataset) row?.setCurRecord?.();
    return this.record ?? this.store?.add({})?.[0];
  }

  /** A value that the record's checks refuse leaves the field empty, so that the old one does not pass for it. */
  protected write(values: Row) {
    const record = this.ensureRecord();
    if (!record) return this.setValue(values[this.props.field ?? '']);
    let refusal: string | undefined;
    const hearing = record.store.on('fieldvalidateerror', (_none, _store, _record, { result }) => (refusal = result.message));
    for (const [name, value] of Object.entries(values)) record.data[name] = asStored(value, record.fields[name]?.dbtype);
    hearing.remove();
    if (refusal) for (const name of Object.keys(values)) record.data[name] = null;
    // From here on the record knows better.
    this.setState({ value: undefined, refusal });
  }

  /** The save was refused. Of the fields that are still missing each says so, not the first alone. */
  private markFailure({ errorType, validate, result, index = 0, store }: ValidateError) {
    const { record } = this;
    if (!record || store.models[index] !== record) return;
    const isMissing = (name: string) => record.fields[name]?.required && (record.values[name] ?? '') === '';
    const isMeant = (name: string) => (errorType === 'cannot be empty' ? isMissing(name) : name === validate?.name);
    if (this.fields.some(isMeant)) this.setState(({ refusal }) => ({ refusal: refusal ?? reasonOf(errorType) ?? result.message }));
  }

  // Drawing

  protected abstract renderContent(): ReactNode;

  /** What a press on the field does. */
  protected press?(): void;

  protected get isVertical() {
    return this.props.direction === 'vertical';
  }

  protected get title() {
    return this.props.title ?? this.definition?.label ?? '';
  }

  protected get textStyle(): StyleProp<TextStyle> {
    return [styles.text, letters(), this.props.contentStyle];
  }

  /** Where a value would stand: why there is none, else what to enter. */
  protected get hint() {
    const { refusal } = this.state;
    return { text: refusal ?? this.props.placeholder, color: refusal ? DefaultTheme.getSysColor('danger') : '#bbb' };
  }

  /** The value as a text. */
  protected renderText(text: string) {
    const { hint, isReadonly } = this;
    return (
      <Text allowFontScaling={false} style={[this.textStyle, styles.grow, isReadonly ? styles.view : !text && { color: hint.color }]}>
        {text || (isReadonly ? '' : hint.text)}
      </Text>
    );
  }

  render() {
    const { hiddenTitle, style, isInForm } = this.props as FieldProps & { isInForm?: boolean };
    if (this.state.isHidden) return null;
    const { refusal } = this.state;
    const content = (
      <>
        <View style={!this.isVertical && styles.row}>
          {!hiddenTitle && !!this.title && this.renderTitle()}
          <View style={[styles.content, !this.isVertical && styles.beside]}>{this.renderContent()}</View>
        </View>
        {refusal && !this.isEmpty() && (
          <Text allowFontScaling={false} style={[styles.note, { color: this.hint.color }]}>
            {refusal}
          </Text>
        )}
      </>
    );
    const look = [isInForm && styles.inForm, style];
    if (!this.press || this.isReadonly) return <View style={look}>{content}</View>;
    return (
      <PressArea accessibilityLabel={this.title} onPress={() => this.press!()} style={look}>
        {content}
      </PressArea>
    );
  }

  private renderTitle() {
    const size = letters();
    const isMarked = (this.props.required || this.definition?.required) && !this.isReadonly;
    return (
      <Text allowFontScaling={false} style={[styles.title, size, !this.isVertical && { minWidth: 5 * size.fontSize }]}>
        {this.title}
        {isMarked && <Text style={{ color: DefaultTheme.getSysColor('danger') }}> *</Text>}
      </Text>
    );
  }
}

const reasons = { 'cannot be empty': 'DataStore_hintFieldEmpty', 'out of range': 'DataStore_hintFieldOutOfRange' };
const reasonOf = (type: ValidateError['errorType']) => type && t(reasons[type]);

/** As large as the member wants them. The height of a line is given, or digits would stand higher than words. */
function letters() {
  const fontSize = DefaultTheme.getSize('font-size-medium');
  return { fontSize, lineHeight: Math.round(1.4 * fontSize) };
}

/** What a form tells its fields. */
export const FormContext = createContext<{ dataset?: string } | undefined>(undefined);

/** Binds a field to the data set of the form around it. */
export const inForm = <Props extends FieldProps>(Field: ComponentType<Props>) =>
  function FieldInForm(props: Props) {
    const form = useContext(FormContext);
    return <Field {...{ dataset: form?.dataset, isInForm: !!form }} {...props} />;
  };

const styles = StyleSheet.create({
  inForm: { minHeight: 52, justifyContent: 'center', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.lineColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { maxWidth: '45%', paddingVertical: 10, color: '#444' },
  content: { flexDirection: 'row', alignItems: 'center' },
  beside: { flex: 1 },
  text: { color: '#222' },
  grow: { flex: 1, paddingVertical: 10 },
  view: { color: '#666' },
  note: { marginTop: -6, paddingBottom: 8, fontSize: 12, textAlign: 'right' },
});
