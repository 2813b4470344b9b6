import { chosenIn } from '#/framework/components/choice/choices';
import { ClearButton } from '#/framework/components/input/ClearButton';
import { t } from '#/framework/core/i18n';
import { failureText } from '#/framework/core/failureText';
import type { Row } from '#/framework/data/entity';
import type { FieldProps } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';
import { LookupManager, wholeLength } from '#/framework/form/LookupManager';
import { TextField, type FieldButton } from '#/framework/form/MbFormField';
import { forgive } from '#/framework/form/refusals';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';

interface LookupProps {
  /** Before a choice fills the record, with the manager, the values and the record: `cancel` on the manager stops it. */
  lookupbeforeupdate?: (manager: LookupManager, values: any, record?: any) => void;
  lookupafterupdate?: (manager: LookupManager, values: any, record?: any) => void;
}

/** A value that is chosen from a list or typed. A typed text must be in the list, unless the lookup takes any. */
export class LookupField extends TextField<LookupProps> {
  readonly lookupManager = new LookupManager(this);
  private search?: Promise<void>;
  /** A typed text that could not be looked for, since the request failed. The next save tries again. */
  private unchecked?: string;
  private stopWaiting?: () => void;

  componentDidMount() {
    super.componentDidMount();
    const waiting = this.store?.waitsFor;
    waiting?.push(this.settle);
    this.stopWaiting = () => waiting?.splice(waiting.indexOf(this.settle), 1);
  }

  componentWillUnmount() {
    this.stopWaiting?.();
    this.search = undefined;
    super.componentWillUnmount();
  }

  protected checkSetup() {
    super.checkSetup();
    if (this.definition) this.lookupManager.checkSetup();
  }

  /** A save waits until the typed text has been looked for. A text that is not found stops it. */
  private settle = async () => {
    if (this.unchecked) void this.onEndEditing(this.unchecked);
    if (!this.search) return;
    await this.search;
    await this.stop?.();
  };

  private stopSearch() {
    this.search = this.unchecked = undefined;
    if (this.state.isSearching) this.setState({ isSearching: false });
  }

  protected choose(rows: Row[], manager = this.lookupManager) {
    this.stopSearch();
    return super.choose(rows, manager);
  }

  async onEndEditing(typed: unknown) {
    const text = String(typed ?? '');
    const isKnown = text === String(this.getCurValue() ?? '');
    // Emptying the field empties all that its choice had filled.
    if (!text && !isKnown) return void (await this.choose([]));
    if (this.lookupManager.lookup.checkValid && !isKnown) return this.take(text, this.lookupManager.find(text));
    this.stopSearch();
    return super.onEndEditing(typed);
  }

  /** Takes the first row in which the text stands, such as that of a scanned code. Where several can be chosen it takes all. */
  lookupWithText = (text: string) => {
    const { lookupManager: manager } = this;
    return this.take(text, manager.query(text, 1, manager.lookup.multiSelect ? wholeLength : 1));
  };

  /** Looks for the text while the page stays in use: the next press may be on its way already. */
  private take(text: string, answer: Promise<Row[]>) {
    forgive();
    this.stop = undefined;
    const end = async (rows: Row[], refusal = t('MbFormComponent_queryResultNull'), unchecked?: string) => {
      if (search !== this.search) return;
      if (rows.length) return void (await this.choose(rows));
      this.stopSearch();
      this.unchecked = unchecked;
      this.refuse(refusal, unchecked, `"${this.title}"${refusal}`);
    };
    const search: Promise<void> = answer.then(end, (failure) => end([], failureText(failure), text));
    this.search = search;
    this.setState({ isSearching: true, refusal: undefined });
    return search;
  }

  protected receive(text: string) {
    void this.lookupWithText(text);
  }

  /** The stored value may stand for another text. */
  protected get text() {
    const { lookup, source, label } = this.lookupManager;
    const nameOf = (value: string) => lookup.rows?.find((row) => String(row[source]) === value)?.[label] ?? value;
    return chosenIn(this.getShownValue(), lookup.multiSelect).map(nameOf).join(',');
  }

  protected press() {
    this.lookup();
  }

  /** A text that only stands for the value cannot be typed: then the whole field opens the list. */
  protected get canType() {
    const { source, label } = this.lookupManager;
    return super.canType && source === label;
  }

  protected get prompt() {
    return this.canType ? super.prompt : t('EnumView_defaultTitle');
  }

  protected get isPressable() {
    return !this.canType && super.isPressable;
  }

  protected renderContent() {
    const isChosen = !!this.text && !this.isRequired && !this.props.hideCleanBtn;
    return (
      <>
        {super.renderContent()}
        {this.isPressable && isChosen && <ClearButton onPress={() => this.clearValue()} />}
        {this.isPressable && <Icon5 type="ii" name="chevron-forward" size={16} color="#bbb" />}
        {this.state.isSearching && <Busy />}
      </>
    );
  }

  protected get buttons(): FieldButton[] {
    if (!this.canType) return super.buttons;
    return [...super.buttons, { icon: { type: 'ii', name: 'search' }, label: t('common_look'), onPress: () => this.press() }];
  }
}

/** A value out of another entity's rows. */
export const MbFormLookup = inForm<FieldProps & LookupField['props']>(LookupField);
