import { useWindowDimensions, View } from 'react-native';
import { chosenIn } from '#/framework/components/choice/choices';
import { PickerSheet } from '#/framework/components/picker/PickerSheet';
import { showSheet } from '#/framework/components/picker/sheet';
import { t } from '#/framework/core/i18n';
import type { Row } from '#/framework/data/entity';
import type { FieldProps } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';
import { LookupList, useChoice, type LookupChoice } from '#/framework/form/LookupList';
import { LookupManager } from '#/framework/form/LookupManager';
import { TextField, type FieldButton } from '#/framework/form/MbFormField';
import { navigate } from '#/framework/runtime/navigation/navigation';

interface LookupProps {
  /** Before a choice fills the record, with the manager, the values and the record: `cancel` on the manager stops it. */
  lookupbeforeupdate?: (manager: LookupManager, values: any, record?: any) => void;
  lookupafterupdate?: (manager: LookupManager, values: any, record?: any) => void;
}

/** Chosen from a list or typed: a typed text must be in the list, unless the lookup takes any. */
class LookupField extends TextField<LookupProps> {
  readonly lookupManager = new LookupManager(this);
  private turn = 0;

  componentWillUnmount() {
    this.turn++;
    super.componentWillUnmount();
  }

  choose = async (rows: Row[]) => {
    this.turn++;
    const isDone = await this.lookupManager.choose(rows);
    if (isDone) this.fire('onEndEditing', this.getCurValue());
    return isDone;
  };

  async onEndEditing(typed: unknown) {
    const text = String(typed ?? '');
    const { checkValid = true } = this.lookupManager.lookup;
    if (!checkValid || text === String(this.getCurValue() ?? '')) {
      this.turn++;
      return super.onEndEditing(typed);
    }
    if (text) await this.take(() => this.lookupManager.find(text), t('MbFormField_inputCheck'));
    else await this.choose([]);
  }

  /** Takes the first row in which the text stands, such as that of a scanned code. */
  lookupWithText = (text: string) => this.take(() => this.lookupManager.query(text, 1, 1), t('common_loading'));

  private async take(ask: () => Promise<Row[]>, busy: string) {
    const turn = ++this.turn;
    this.page.showHUD(busy, 'indicator', 60);
    const rows = await ask().catch(() => []);
    this.page.dismissHUD();
    if (turn !== this.turn) return;
    if (rows.length) await this.choose(rows);
    else this.setState({ value: undefined, refusal: t('MbFormComponent_queryResultNull') });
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
    const { lookupManager: manager, choose, title, text: value } = this;
    const choice = { manager, choose, value };
    if (manager.lookup.popType === 'popUp') navigate('lookupView', { title, ...choice });
    else showSheet((close) => <Sheet title={title} close={() => close()} {...choice} />);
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

  protected get buttons(): FieldButton[] {
    return [...super.buttons, { icon: { type: 'ii', name: 'search' }, label: t('common_look'), onPress: () => this.press() }];
  }
}

function Sheet({ title, close, ...choice }: LookupChoice & { title: string; close: () => void }) {
  const height = useWindowDimensions().height * 0.6;
  const { confirm, ...list } = useChoice(choice, close);
  return (
    <PickerSheet title={title} cancel={close} confirm={confirm}>
      <View style={{ height }}>
        <LookupList manager={choice.manager} value={choice.value} {...list} />
      </View>
    </PickerSheet>
  );
}

/** A value out of another entity's rows. */
export const MbFormLookup = inForm<FieldProps & LookupField['props']>(LookupField);
