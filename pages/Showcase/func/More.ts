import { accentColor, paleAccent } from '#/app/colors';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { DatePickerModal } from '#/framework/components/picker/DatePickerModal';
import { PickerModal } from '#/framework/components/picker/PickerModal';
import { KoFunc } from '#/framework/function/KoFunc';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import { sizes, teas } from '../dataset/teas';

const tell = (text: string) => MessageManager.show(text);

export default handlers({
  __didMount_More() {
    this.MbDataSet_oneTrial.add({});
  },

  /** Begins where the wheel in the page stands. */
  onPress_theWheel() {
    const selectedIndex = sizes.indexOf(this.MbPickerView_packSize.getValue());
    PickerModal.show({ title: '规格', data: sizes, selectedIndex, confirm: tell });
  },

  onPress_meetings() {
    DatePickerModal.show({
      format: 'MM-dd HH:mm',
      config: { title: '预约', minuteInterval: 15, titleBackgroundColor: paleAccent, textColor: accentColor },
      onSelectDate: (date) => tell(date.toLocaleString()),
    });
  },

  onPress_timeSpan() {
    KoFunc.showTimeSchemeModal({ status: 0, onSelectValue: ({ value }) => tell(value) });
  },

  onPress_twoTimes() {
    KoFunc.showTimeSchemeModal({ status: 1, onSelectValue: ({ value }) => tell(value) });
  },

  /** They take a moment, and are the last ones. */
  onPress_moreTeas() {
    const { MbGridView_plainTeas: grid } = this;
    grid.setPaginationStatus(0);
    setTimeout(() => grid.updateRows([...teas, { name: '大红袍' }, { name: '祁门红茶' }]), 1000);
  },

  // 字段

  onPress_fixField() {
    const { MbFormField_tagNumbr: field } = this;
    field.setReadonly(!field.isReadonly);
  },

  onPress_needField() {
    const { MbFormField_tagNumbr: field } = this;
    field.setRequired(!field.isRequired);
  },

  onPress_condition() {
    this.MbConditionSelectModal_herbs.show();
  },

  didFinishSelect_herbs({ values }: { values: string[] }) {
    tell(values.join('，') || '没有条件');
  },

  onPress_someHerbs({ data }: MbListViewItem) {
    tell(data.name);
  },

  onPress_openSide() {
    this.MbFloatLayout_sidePane.show();
  },

  onPress_openHead() {
    this.MbFloatLayout_headPane.show();
  },

  onFinish_confirms() {
    tell('已确认');
  },

  onPress_helpDisc() {
    tell('请问有什么可以帮您？');
  },
});
