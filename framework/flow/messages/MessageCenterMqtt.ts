import { uriconfig } from '#/framework/core/config';
import { deviceEvents } from '#/framework/core/emitter';
import { t } from '#/framework/core/i18n';
import { OrgFunc, signOutEvent } from '#/framework/core/session';
import { recordIn } from '#/framework/core/values/record';
import { flowChangedEvent } from '#/framework/flow/flowChanged';
import { MessageCenterMqttStore, type TaskMessage } from '#/framework/flow/messages/MessageCenterMqttStore';
import { tellOfMessage } from '#/framework/function/messageChannel';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { MqttConnection, type MqttEvents } from '#/platform/mqtt';
import { whenOverdue } from '#/platform/whenOverdue';

interface Broker {
  host: string;
  port: string | number;
  username?: string;
  password?: string;
}

/** How long the line may be gone before the member is told, in milliseconds. */
const patience = 5000;

/** Brings the member his tasks as they come up, for as long as he is signed in. */
export class MessageCenterMqtt {
  private static instance?: MessageCenterMqtt;

  static getInstance() {
    return (MessageCenterMqtt.instance ??= new MessageCenterMqtt());
  }

  readonly store = new MessageCenterMqttStore();
  private readonly line = new MqttConnection();
  private broker?: Broker;
  /** Where the line leads, and in whose name. */
  private address = '';
  private isStarted = false;
  /** Ends the waiting for a line that is gone. */
  private stopWaiting = () => {};

  private constructor() {
    deviceEvents.on(flowChangedEvent, (handled?: string) => handled && this.store.settle(handled));
  }

  /** Begins to bring tasks, with the broker of the configuration unless another is given. */
  initConfig(broker?: Broker) {
    this.broker = broker;
    if (!this.isStarted) {
      this.isStarted = true;
      this.line.on('action', this.connected);
      this.line.on('message', this.receive);
      deviceEvents.on(signInEvent, this.follow);
      deviceEvents.on(signOutEvent, this.follow);
    }
    this.follow();
  }

  private get topic() {
    return `${uriconfig.projectName}/${OrgFunc.userId()}/flow`;
  }

  /** Connects as the member who is signed in now; a guest has no line. */
  private follow = () => {
    const user = OrgFunc.userId();
    const { host, port, username, password } = this.broker ?? (uriconfig.mqtt as Partial<Broker> | undefined) ?? {};
    const isWanted = user && host && port;
    const address = isWanted ? JSON.stringify([host, port, username, password, user]) : '';
    // The member's own line stays open: messages that came while another one opened would be lost.
    if (address && address === this.address) return;
    this.address = address;
    this.stopWaiting();
    if (!isWanted) return void this.line.disconnect();
    this.line.initClient({ host, port, clientId: `mobile_${user}`, ackType: 0 });
    this.line.connect({ username, password }).catch(console.warn);
  };

  private connected = ({ state }: MqttEvents['action']) => {
    if (!state) return this.miss();
    this.stopWaiting();
    this.line.subscribe(this.topic).catch(this.miss);
  };

  private miss = () => {
    this.stopWaiting();
    this.stopWaiting = whenOverdue(patience, () => MessageManager.error(t('MessageCenter_hintConnectFailed')));
  };

  private receive = ({ message: { topic, payload } }: MqttEvents['message']) => {
    const task = recordIn<Partial<TaskMessage>>(payload);
    // A late message may be meant for the member who was signed in before.
    if (!task || topic !== this.topic) return;
    const name = [task.fpdisplayname, task.fdisplayname].filter(Boolean).join('/');
    this.store.saveMessage(task, (isNew) => {
      if (isNew) tellOfMessage({ text: `[任务通知]${name}` }).catch(console.warn);
    });
  };
}
