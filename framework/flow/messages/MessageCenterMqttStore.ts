import { uriconfig } from '#/framework/core/config';
import { deviceEvents } from '#/framework/core/emitter';
import { Mongodb } from '#/framework/core/Mongodb';
import { OrgFunc } from '#/framework/core/session';
import { guid } from '#/framework/core/values/guid';
import type { TaskRow } from '#/framework/flow/openTask';

/** A task that has reached the member, as the phone keeps it. */
export interface TaskMessage extends TaskRow {
  _id: string;
  fcreatetime: string;
  fsummaryinfo?: string;
  /** Whether the message offers to pass the task on, and whether to send it back. At the last step it offers neither. */
  oneKey?: boolean;
  hasBack?: boolean;
  isEnd?: boolean;
  __unread: boolean;
  __handled: boolean;
  /** When it came, in milliseconds. */
  __saveDate: number;
}

/** The store tells of every change by this event, with its `type` and what changed as its `content`. */
export const MqttMessageChanged = 'mqtt_message_changed';

declare module '#/framework/core/emitter' {
  interface Events {
    [MqttMessageChanged]: [{ type: string; content: any }];
  }
}

type Done = (isDone: boolean, error?: Error | null) => void;

let latest = 0;

/** The moment at which a message came, different for each: the next page of a list begins below the last one shown. */
const arrival = () => (latest = Math.max(Date.now(), latest + 1));

/** The messages of whoever is signed in: each member has his own. A guest has none. */
export class MessageCenterMqttStore {
  private get messages() {
    const user = OrgFunc.userId();
    return user ? new Mongodb(`task_${uriconfig.projectName.replace('/', '_')}_${user}`) : undefined;
  }

  /** A page of messages, the newest first. Further pages hold those that came before the moment `before`. */
  fetchData(
    before: number | undefined,
    page: number,
    limit: number,
    unread: boolean | undefined,
    callback: (messages: TaskMessage[]) => void,
  ) {
    const { messages } = this;
    if (!messages) return callback([]);
    const goesOn = !!before && page > 1;
    const condition = { ...(unread !== undefined && { __unread: unread }), ...(goesOn && { __saveDate: { $lt: before } }) };
    const paging = { sort: { __saveDate: -1 } as const, page: goesOn ? 1 : page, limit };
    messages.query(condition, paging, (_error, found = []) => callback(found as unknown as TaskMessage[]));
  }

  /** Stores a message, unless it is there already. */
  saveMessage(message: Partial<TaskMessage>, callback?: Done) {
    const document = { _id: guid(), __unread: true, __handled: false, __saveDate: arrival(), ...message };
    this.messages?.insert(document, (error) => {
      if (!error) this.tell('insert', document);
      callback?.(!error, error);
    });
  }

  updateUnreadStatus(id: string, callback?: Done) {
    this.updateData(id, { __unread: false }, callback);
  }

  updateData(id: string, values: Partial<TaskMessage>, callback?: Done) {
    this.messages?.update({ _id: id }, values, undefined, {}, (error, count) => {
      if (count) this.tell('update', { _id: id, ...values });
      callback?.(!!count, error);
    });
  }

  /** Marks a task as done with: its messages count as read, and offer no more steps. */
  settle(ftaskguid: string) {
    this.messages?.find({ ftaskguid }, (_error, found = []) => {
      for (const { _id } of found) this.updateData(_id as string, { __handled: true, __unread: false });
    });
  }

  removeAll(callback?: Done) {
    this.messages?.remove({}, { multi: true }, (error) => {
      if (!error) this.tell('deleteAll', {});
      callback?.(!error, error);
    });
  }

  private tell(type: 'insert' | 'update' | 'deleteAll', content: object) {
    deviceEvents.emit(MqttMessageChanged, { type, content });
  }
}
