import { createRef, type ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { MbDataComponent, type DataProps } from '#/framework/components/MbDataComponent';
import { rowOf } from '#/framework/components/row';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { isNothing } from '#/framework/core/values/isNothing';
import { isRecord } from '#/framework/core/values/record';
import type { Collection } from '#/framework/data/Collection';
import type { Row } from '#/framework/data/entity';
import type { Model } from '#/framework/data/Model';
import type { ValidateError } from '#/framework/data/validation';
import { asStored } from '#/framework/form/asStored';
import { FieldFrame, letters, type Frame } from '#/framework/form/FieldFrame';
import { LookupManager, type Lookup } from '#/framework/form/LookupManager';
import { openLookup } from '#/framework/form/openLookup';
import { forgive, stopForAMoment, stopSave } from '#/framework/form/refusals';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';

/** Properties of every form field. `field` names a field of the form's data set or, in a list row, of the row. */
export interface FieldProps extends DataProps {
  id?: string;
  /** The record model's label, unless the page says another. */
  title?: string;
  hiddenTitle?: boolean;
  placeholder?: string;
  readonly?: boolean;
  /** The record cannot be saved without it, whatever its model says. */
  required?: boolean;
  /** Whether the content stands beside the title, below it or above it. */
  direction?: 'horizontal' | 'vertical' | 'vertical2';
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** The style of the text that shows the value. */
  contentStyle?: StyleProp<TextStyle>;
  /** Turns the value into what is shown where nothing can be entered. */
  exps?: (value: any) => ReactNode;
  /** True leaves the field out, until `show` or `hide` says otherwise. */
  hideExp?: () => boolean;
  /** Runs each time the member has finished, whether the value has changed or not. */
  onEndEditing?: (value: any) => void;
}

interface FieldState {
  /** A value from the page or from typing that is not in the record yet. */
  value?: any;
  isTyping?: boolean;
  /** The value is being looked for. */
  isSearching?: boolean;
  isHidden?: boolean;
  /** What `setReadonly` has said last. It counts more than the field's properties and its definition. */
  isReadonly?: boolean;
  isRequired?: boolean;
  /** Why the last input was refused. */
  refusal?: string;
  contentStyle?: StyleProp<TextStyle>;
}

/** Answers what a function of the page gives, or the `usual` result when it fails: the form stays usable. */
export function orElse<Result>(usual: Result, work: () => Result) {
  try {
    return work();
  } catch (error) {
    console.warn(error);
    return usual;
  }
}

/**
 * One field of a record: its title, and what shows and changes its value. The kinds of fields add the content.
 * What the member enters goes into the record, which is made when there is none.
 */
export abstract class FormField<Props = {}> extends MbDataComponent<FieldProps & Props, FieldState> {
  private frame = createRef<Frame>();
  private listening?: { remove(): void };
  /** Stops a save because the last value was refused. Undefined when it was not. */
  protected stop?: () => Promise<never>;

  componentDidMount() {
    super.componentDidMount();
    this.checkSetup();
    if (this.props.required) this.store?.setFieldRequired(this.field, true);
    this.listening = this.store?.on('validateerror', (_store, failure) => this.markFailure(failure));
  }

  componentWillUnmount() {
    this.listening?.remove();
    super.componentWillUnmount();
  }

  /** A field that is wrongly set up says so to whoever builds the page. */
  protected checkSetup() {
    const { store, field } = this;
    if (this.isUnknown) alert(t('common_hint'), t('MbFormField_hintNoField', { dsName: store!.desc, field }));
    try {
      this.props.hideExp?.();
    } catch {
      alert(t('common_hint'), t('MbFormField_hintHideExpError', { name: this.title }));
    }
  }

  // The record

  get field(): string {
    return this.props.field ?? '';
  }

  /** The record's fields that this one fills. */
  protected get fields() {
    return [this.field];
  }

  /** Undefined while the data set is empty, and in list rows without a data set. */
  get record(): Model | undefined {
    const { dataset } = this.props;
    if (dataset) return this.page?.[dataset]?.getCurModel();
    const model = rowOf(this.holder)?.model as Model | undefined;
    return model?.store && model;
  }

  get store(): Collection | undefined {
    const { dataset } = this.props;
    return dataset ? this.page?.[dataset] : this.record?.store;
  }

  protected get definition() {
    return this.store?.getField(this.field);
  }

  /** The data set has no such field. */
  private get isUnknown() {
    return !!this.field && !!this.store && !this.definition;
  }

  get isReadonly(): boolean {
    if (this.store?.isReadonly()) return true;
    const { isReadonly = !!(this.props.readonly || this.definition?.readonly) } = this.state;
    return this.record?.readonlyCfg[this.field] ?? isReadonly;
  }

  get isRequired(): boolean {
    return this.state.isRequired ?? !!(this.props.required || this.definition?.required);
  }

  // What the data set and the page call

  /** Changes what is shown, not the record. A refusal stays until another value is shown. */
  setValue(value: any) {
    const refusal = value === this.getShownValue() ? this.state.refusal : undefined;
    this.setState({ value, refusal });
  }

  /** In a list row this counts for the row's record. A data set that cannot be changed has the last word. */
  setReadonly(isReadonly: boolean) {
    const record = this.props.dataset ? undefined : this.record;
    if (record) record.setListFieldReadonly(this.field, isReadonly);
    this.setState({ isReadonly });
  }

  /** Says whether the record can be saved without a value here. */
  setRequired(isRequired: boolean) {
    this.store?.setFieldRequired(this.field, isRequired);
    this.setState({ isRequired });
  }

  show() {
    this.setState({ isHidden: false });
  }

  hide() {
    this.setState({ isHidden: true });
  }

  /** Changes the look of the text that shows the value. */
  setContentStyle(contentStyle: StyleProp<TextStyle>) {
    if (typeof contentStyle !== 'object') return MessageManager.error(t('MbFormField_hintContentStyleError'));
    this.setState({ contentStyle });
  }

  /** Takes back what is shown and not in the record yet. */
  reset() {
    this.setValue(undefined);
  }

  isEmpty() {
    return isNothing(this.getShownValue());
  }

  /** As if the member had emptied it. */
  clearValue() {
    this.onEndEditing(null);
  }

  getShownValue() {
    const { value = this.state.value } = this.props;
    return value === undefined ? this.getCurValue() : value;
  }

  /** Brings the field into view, ready to be typed in. */
  focus?(): void;

  // Writing

  /** Takes what the member has entered. Screens that find a value for the field call it, too. */
  onEndEditing(value: any) {
    forgive();
    MessageManager.goOn();
    // An empty field that stays empty writes nothing, and makes no record.
    if (isNothing(value) && isNothing(this.getCurValue())) this.setState({ value: undefined });
    else this.write(this.valuesFor(value));
    this.fire('onEndEditing', value);
  }

  /** The record's fields that a value changes, with what each of them gets. */
  protected valuesFor(value: any): Row {
    return { [this.field]: value };
  }

  /** Writes a value that the page has found, or several by their fields' names. */
  onChangeText(value: any) {
    this.write(isRecord(value) ? value : this.valuesFor(value));
  }

  /** Has the member choose from the rows of this lookup, by default of the field's own. The choice fills the record. */
  lookup(lookup?: Lookup) {
    const manager = new LookupManager(this, lookup);
    openLookup({ title: this.title, value: this.text, manager, choose: (rows) => this.choose(rows, manager) });
  }

  /** Brings chosen rows into the record, and answers whether it has. */
  protected async choose(rows: Row[], manager: LookupManager) {
    const isDone = await manager.choose(rows);
    if (isDone) this.fire('onEndEditing', this.getCurValue());
    return isDone;
  }

  protected ensureRecord(): Model | undefined {
    if (!this.props.dataset) rowOf(this.holder)?.setCurRecord?.();
    return this.record ?? this.store?.add({})?.[0];
  }

  /**
   * Writes values into the record. If its checks refuse one, the former values come back, or the fields are emptied where
   * the definition says `emptiedByRefusal`.
   */
  write(values: Row) {
    forgive();
    this.stop = undefined;
    const record = this.ensureRecord();
    if (!record) {
      this.setValue(values[this.field]);
      return alert(t('common_hint'), t('MbFormField_hintNoDataSet'));
    }
    const former = { ...record.values };
    let refusal: string | undefined;
    const hearing = record.store.on('fieldvalidateerror', (_none, _store, _record, { result }) => {
      refusal = result.message;
    });
    for (const [name, value] of Object.entries(values)) {
      record.data[name] = asStored(value, record.fields[name]?.dbtype);
    }
    hearing.remove();
    // From here on the record holds the value.
    if (!refusal) return this.setState({ value: undefined, refusal });
    for (const name of Object.keys(values)) record.data[name] = this.definition?.emptiedByRefusal ? null : former[name];
    this.refuse(refusal);
  }

  /** Says beside the field why an input was not taken, and `told` in the message bar when a save was pressed with it. */
  protected refuse(refusal: string, value?: unknown, told = refusal) {
    this.setState({ value, refusal });
    const { definition, record } = this;
    const { store } = record ?? this;
    if (!store) return;
    this.stop = async () => stopSave(store, told, { validate: definition, index: record?.at });
    stopForAMoment(store, this.stop);
  }

  /**
   * After a refused save every missing field says so, not only the first. The others forget why an earlier input was
   * refused.
   */
  private markFailure({ errorType, validate, result, index = 0, store }: ValidateError) {
    const { record } = this;
    if (!record || store.models[index] !== record) return;
    const isMissing = (name: string) => record.fields[name]?.required && isNothing(record.values[name]);
    const isMeant = (name: string) => (errorType === 'cannot be empty' ? isMissing(name) : name === validate?.name);
    if (!this.fields.some(isMeant)) {
      // What the data set has handed over is in the record already.
      const { value = this.getCurValue() } = this.state;
      if (value === this.getCurValue() && !this.fields.some(isMissing)) this.setState({ refusal: undefined });
      return;
    }
    const subject = this.props.hiddenTitle ? this.title : '';
    this.setState(({ refusal }) => ({ refusal: errorType ? subject + t(reasons[errorType]) : (refusal ?? result.message) }));
    this.frame.current?.reveal(() => this.focus?.());
  }

  // Drawing

  protected abstract renderContent(): ReactNode;

  /** What a press on the field does. */
  protected press?(): void;

  protected get isVertical() {
    return !!this.props.direction?.startsWith('vertical');
  }

  protected get isPressable() {
    return !!this.press && !this.isReadonly;
  }

  protected get title() {
    return this.props.title ?? this.definition?.label ?? '';
  }

  protected get textStyle(): StyleProp<TextStyle> {
    return [styles.text, letters(), this.props.contentStyle, this.state.contentStyle];
  }

  /** Whether an empty field shows in the place of its value why the last one was refused. Other fields say it below. */
  protected readonly saysWhy: boolean = false;

  /** What an empty field asks for, unless the page has words of its own. */
  protected get prompt() {
    return t('MbFormField_defaultPlaceHolder');
  }

  /** The text in place of a missing value: why the last one was refused, else what to enter. */
  protected get hint() {
    const { refusal } = this.state;
    const { placeholder = this.prompt } = this.props;
    return { text: refusal ?? placeholder, color: refusal ? DefaultTheme.getSysColor('danger') : DefaultTheme.placeholderTextColor };
  }

  /** The value as the member reads it. */
  protected get text() {
    return String(this.getShownValue() ?? '');
  }

  protected renderText(text = this.text) {
    const { hint, isReadonly } = this;
    const { exps } = this.props;
    const ink = isReadonly ? styles.fixed : !text && { color: hint.color };
    return (
      <Text style={[this.textStyle, styles.whole, ink]}>
        {isReadonly && exps ? orElse<ReactNode>(text, () => exps(this.getShownValue())) : text || (!isReadonly && hint.text)}
      </Text>
    );
  }

  render() {
    const { hiddenTitle, direction, style, titleStyle, hideExp, isInForm } = this.props as FieldProps & {
      isInForm?: boolean;
    };
    const { isHidden = !!hideExp && orElse(false, hideExp) === true, refusal } = this.state;
    if (isHidden || this.isUnknown) return null;
    return (
      <FieldFrame
        ref={this.frame}
        title={hiddenTitle ? '' : this.title}
        isRequired={!this.isReadonly && this.isRequired}
        isVertical={this.isVertical}
        isReversed={direction === 'vertical2'}
        isInForm={isInForm}
        note={this.saysWhy && isNothing(this.getShownValue()) ? undefined : refusal}
        onPress={this.isPressable ? () => this.press!() : undefined}
        style={style}
        titleStyle={titleStyle}
      >
        {this.renderContent()}
      </FieldFrame>
    );
  }
}

const reasons = { 'cannot be empty': 'DataStore_hintFieldEmpty', 'out of range': 'DataStore_hintFieldOutOfRange' };

const styles = StyleSheet.create({
  text: { color: '#222' },
  whole: { flex: 1, paddingVertical: 10 },
  fixed: { color: '#666' },
});
