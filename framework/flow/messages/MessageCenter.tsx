/*
 * Lists the task messages held in the message store and lets the member act on them. The list is
 * filled in two ways: `onFetch_messages` brings the pages it asks for, and the events heard since
 * mounting make `show` load the visible range anew. A press on a message opens its task, while the
 * two buttons go through `handle` to `takeStep` without opening it.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { Card } from '#/framework/components/box/Card';
import { MbButton } from '#/framework/components/button/MbButton';
import type { Deliver } from '#/framework/components/list/Fetching';
import { MbListView } from '#/framework/components/list/MbListView';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { t } from '#/framework/core/i18n';
import { signOutEvent } from '#/framework/core/session';
import { DateFunc, type Time } from '#/framework/core/values/DateFunc';
import { MessageCenterMqtt } from '#/framework/flow/messages/MessageCenterMqtt';
import { MqttMessageChanged, type TaskMessage } from '#/framework/flow/messages/MessageCenterMqttStore';
import { openTask } from '#/framework/flow/openTask';
import { takeStep } from '#/framework/flow/takeStep';
import { Words } from '#/framework/runtime/layout/Words';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';

type Messages = PageWith<{}>;
type Row = MbListViewItem<TaskMessage>;

const size = 10;
/**
 * Taken once when the module loads, so fetching and marking as read work on the same store.
 */
const { store } = MessageCenterMqtt.getInstance();

/** 消息中心: the tasks that have reached the member, the newest first. */
export default page({
  handlers: handlers({
    __didMount_MessageCenter() {
      // With 25 rows shown, `show` asks for 26, so one new message at the top does not push the
      // last one out. With 3 rows it asks for a full page of 10.
      const { MbListView_messages: list } = this;
      /** Loads as many messages as the list shows, and one that may have come. */
      const show = () =>
        store.fetchData(undefined, 1, Math.max(size, list.getCount() + 1), undefined, (rows) => list.postRefresh(rows, size));
      // Signing in or out reloads the list as well, not only a changed message.
      for (const event of [MqttMessageChanged, signInEvent, signOutEvent] as const) this.addListener(event, show);
    },

    onFetch_messages(page: number, deliver: Deliver) {
      // An empty list has no last row, so `fetchData` then gets undefined as its first argument,
      // just as it does from `show`.
      const last: TaskMessage | undefined = this.MbListView_messages.getRows().at(-1)?.data;
      store.fetchData(last?.__saveDate, page, size, undefined, (rows) => deliver(rows, size));
    },

    onPress_messages({ data }: Row) {
      // Must be told to the store, which holds the flag. The result is not awaited, so the task
      // opens without waiting for it.
      if (data.__unread) store.updateUnreadStatus(data._id);
      return openTask(this, data);
    },

    onPress_passOn({ data }: Row) {
      return handle(this, data, 'flowOut');
    },

    onPress_sendBack({ data }: Row) {
      return handle(this, data, 'flowBack');
    },
  }),

  render() {
    return (
      <>
        <MbNavigationBar title={t('MessageCenter_title')} showBack={!this.props.pName} />
        <MbListView
          id="MbListView_messages"
          childId="_id"
          refreshable
          pagination
          firstLoader
          hiddenFootText
          item={drawMessage}
          contentContainerStyle={styles.list}
        />
      </>
    );
  },
});

/** Takes a step right from the message. Once it is taken, no message about that task offers it any more. */
function handle(page: Messages, { ftaskguid }: TaskMessage, action: 'flowOut' | 'flowBack') {
  // Serves twice: as the title handed to `takeStep` and as the name within the success text.
  const title = t(`Flow_${action}`);
  // Handed over as a callback, so the success text appears when `takeStep` reports the step as
  // done, not when the button is pressed.
  const onDone = () => MessageManager.show(t('MessageCenter_hintFlowSuccess', { name: title }), 'success');
  return takeStep(page, { ftaskguid, action, title, onDone });
}

const when = (time: Time) => DateFunc.format(time, 'yyyy-MM-dd HH:mm:ss');

/**
 * Shows two times: the task's `fcreatetime` inside the card, and below it `__saveDate`, the field
 * that paging reads from the last row. An empty summary gives way to the order number.
 */
const drawMessage = (message: TaskMessage) => {
  // Either flag takes away both buttons. Otherwise each depends on its own field: with `hasBack`
  // alone only sending back is offered, and with neither field the button row is not drawn.
  const canAct = !message.isEnd && !message.__handled;
  return (
    <View>
      <Card headerTitle={message.fpdisplayname} headerSubTitle={message.__unread ? t('MessageCenter_unread') : ''}>
        <View style={styles.lines}>
          <Words size="medium">{message.fdisplayname}</Words>
          <Line label={t('MessageCenter_labelCreator')} text={message.fcreatorname} />
          <Line label={t('MessageCenter_labelTime')} text={when(message.fcreatetime)} />
          <Line label={t('MessageCenter_labelContent')} text={message.fsummaryinfo || message.fordernumber} />
        </View>
        {canAct && (message.oneKey || message.hasBack) && (
          <View style={styles.buttons}>
            {message.hasBack && <MbButton id="MbButton_sendBack" type="outline" title={t('Flow_flowBack')} style={styles.button} />}
            {message.oneKey && <MbButton id="MbButton_passOn" type="solid" title={t('Flow_flowOut')} style={styles.button} />}
          </View>
        )}
      </Card>
      <Words size="small" quiet style={styles.arrival}>
        {when(message.__saveDate)}
      </Words>
    </View>
  );
};

/**
 * Label and text share one `Words`, so a long text wraps on from its label. The capital is needed,
 * as JSX takes a lowercase name for a built-in element.
 */
const Line = ({ label, text }: { label: string; text: string }) => (
  <Words quiet>
    {label}
    {text}
  </Words>
);

const styles = StyleSheet.create({
  list: { paddingTop: 6 },
  lines: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  button: { minWidth: 88 },
  arrival: { marginBottom: 6, textAlign: 'center' },
});
