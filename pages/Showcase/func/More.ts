import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { PickerModal } from '#/framework/components/picker/PickerModal';
import { KoFunc } from '#/framework/function/KoFunc';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';

const tell = (text: string) => MessageManager.show(text);

export default handlers({
  __didMount_More() {
    this.MbDataSet_oneTrial.add({});
  },

  onPress_theWheel() {
    PickerModal.show({ title: '规格', data: ['50克', '100克', '250克', '500克'], selectedIndex: 1, confirm: tell });
  },

  onPress_timeSpan() {
    KoFunc.showTimeSchemeModal({ status: 0, onSelectValue: ({ value }) => tell(value) });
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
