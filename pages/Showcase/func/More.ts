/*
 * Answers the events of a page with pickers, a grid, live messages, fields and side panes; most
 * results are simply shown as a message. The live part runs in steps: a signed-in member connects,
 * the connection reports its state, and only then is the topic subscribed. What arrives, and each
 * change of the connection, goes into the state's news.
 */
import { accentColor, paleAccent } from '#/app/colors';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { DatePickerModal } from '#/framework/components/picker/DatePickerModal';
import { PickerModal } from '#/framework/components/picker/PickerModal';
import { AppConfig } from '#/framework/core/config';
import { OrgFunc } from '#/framework/core/session';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { KoFunc } from '#/framework/function/KoFunc';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { MqttEvents } from '#/platform/mqtt';
import { whenSignedIn } from '#/pages/shared/member/member';
import { sizes, teas } from '../dataset/teas';

const tell = (text: string) => MessageManager.show(text);

export type More = PageWith<{ state: { news: string } }>;

export default handlers<More>({
  __didMount_More() {
    this.MbDataSet_oneTrial.add({});
  },

  // Ends the connection with the page, so that it does not outlive the screen that shows its news.
  __willUnmount_More() {
    return this.MbMqtt_newTasks.disconnect();
  },

  /** The wheel on the sheet begins where the one in the page stands. */
  onPress_theWheel() {
    const selectedIndex = sizes.indexOf(this.MbPickerView_packSize.getValue());
    PickerModal.show({ title: '规格', data: sizes, selectedIndex, confirm: tell });
  },

  onPress_meetings() {
    DatePickerModal.show({
      format: 'MM-dd HH:mm',
      config: { title: '预约', minuteInterval: 15, titleBackgroundColor: paleAccent, textColor: accentColor },
      // Uses the same pattern as the picker, so the message repeats what was chosen.
      onSelectDate: (date) => tell(DateFunc.format(date, 'MM-dd HH:mm')),
    });
  },

  onPress_timeSpan() {
    KoFunc.showTimeSchemeModal({ status: 0, onSelectValue: ({ value }) => tell(value) });
  },

  onPress_twoTimes() {
    KoFunc.showTimeSchemeModal({ status: 1, onSelectValue: ({ value }) => tell(value) });
  },

  /** Adds the last rows after a moment, as a server would. */
  onPress_moreTeas() {
    const { MbGridView_plainTeas: grid } = this;
    grid.setPaginationStatus(0);
    // Hands over the whole list, the six teas and two more, not just the two new rows.
    setTimeout(() => grid.updateRows([...teas, { name: '大红袍' }, { name: '祁门红茶' }]), 1000);
  },

  // 推送

  onPress_tuneIn() {
    // The topic contains the member's id, so signing in has to come before connecting.
    return whenSignedIn(this, () => this.MbMqtt_newTasks.connect());
  },

  async onPress_tuneOut() {
    await this.MbMqtt_newTasks.disconnect();
    // Set after the disconnect has ended, so it replaces a '连接中断' that came in meanwhile.
    this.setState({ news: '未连接' });
  },

  /** Listens to the member's own topic, under which the server tells him of his tasks. */
  onAction_newTasks({ state }: MqttEvents['action']) {
    this.setState({ news: state ? '已连接' : '连接中断' });
    // Runs whenever a connection is reported, so a renewed connection subscribes again.
    if (state) return this.MbMqtt_newTasks.subscribe(`${AppConfig.projectName}/${OrgFunc.userId()}/flow`);
  },

  onMessage_newTasks({ message }: MqttEvents['message']) {
    // The payload is JSON text; a name "审批" and a summary "茶叶" become "审批：茶叶".
    const { fpdisplayname, fsummaryinfo } = JSON.parse(message.payload);
    this.setState({ news: `${fpdisplayname}：${fsummaryinfo}` });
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
    // Without values the joined text is empty, and the fallback is shown.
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
