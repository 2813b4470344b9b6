import type { MqttClient } from 'mqtt';
import { inOrder } from './inOrder';
import { network } from './network';
import { socketAddress } from './socketAddress';

export interface MqttSettings {
  /** The broker's name. After "https://" the line is a secure one. */
  host: string;
  port: string | number;
  clientId?: string;
  /** How messages are acknowledged. It changes nothing here: the client sees to that itself. */
  ackType?: unknown;
}

export interface MqttEvents {
  /** The connection stands (`state` true), or it failed or was lost. Each change is told once. */
  action: { type: 'connect'; state: boolean; error?: string };
  message: { message: { topic: string; payload: string; messageId?: number } };
}

type Listener<Name extends keyof MqttEvents> = (event: MqttEvents[Name]) => void;

interface Login {
  username?: string;
  password?: string;
}

/**
 * How long a line must have stood, in milliseconds, to be opened again at once when it is lost. Others wait for a change of
 * the network, or for the client's own attempts, which need a timer. A phone in the background has none; and there every
 * broker cuts the line after a while, since it hears no pings.
 */
const settled = 10_000;

/** A connection to an MQTT broker, over WebSocket. */
export class MqttConnection {
  private readonly listeners = { action: new Set<Listener<'action'>>(), message: new Set<Listener<'message'>>() };
  private readonly oneByOne = inOrder();
  private settings?: MqttSettings;
  private client?: MqttClient;
  private watching?: { remove(): void };

  initClient(settings: MqttSettings) {
    this.settings = settings;
  }

  async connect(login: Login = {}) {
    const { settings } = this;
    if (!settings) throw new Error('MQTT: no host');
    await this.oneByOne(async () => {
      await this.close();
      this.client = await this.open(settings, login);
    });
  }

  disconnect() {
    return this.oneByOne(() => this.close());
  }

  private async open({ host, port, ...own }: MqttSettings, login: Login) {
    const { connect } = await import('mqtt');
    const opened = connect(`${socketAddress(host, port)}/mqtt`, { ...own, ...login });

    // The client tries again every second. Its failures in between are no news.
    let known: boolean | undefined;
    const tell = (state: boolean, error?: string) => {
      if (state === known) return;
      known = state;
      this.listeners.action.forEach((listener) => listener({ type: 'connect', state, error }));
    };
    /** Since when the line stands. */
    let since = Infinity;
    /** The client waits before it tries again. */
    let isWaiting = false;
    this.watching = network.watch(({ isConnected }) => void (isConnected && isWaiting && opened.reconnect()));
    opened.on('reconnect', () => (isWaiting = false));
    opened.on('connect', () => {
      since = Date.now();
      tell(true);
    });
    opened.on('close', () => {
      isWaiting = true;
      if (Date.now() - since >= settled) opened.reconnect();
      since = Infinity;
      tell(false);
    });
    opened.on('error', ({ message }) => tell(false, message));
    opened.on('message', (topic, payload, { messageId }) => {
      const event = { message: { topic, payload: payload.toString(), messageId } };
      this.listeners.message.forEach((listener) => listener(event));
    });
    return opened;
  }

  private async close() {
    const last = this.client;
    this.client = undefined;
    this.watching?.remove();
    last?.removeAllListeners();
    last?.on('error', () => {});
    await last?.endAsync(true);
  }

  private get connected() {
    if (!this.client) throw new Error('MQTT: not connected');
    return this.client;
  }

  async subscribe(topic: string, qos: 0 | 1 | 2 = 0) {
    await this.connected.subscribeAsync(topic, { qos });
  }

  async unsubscribe(topic: string) {
    await this.connected.unsubscribeAsync(topic);
  }

  /** `remove` ends this listener alone: those of other pages stay. */
  on<Name extends keyof MqttEvents>(name: Name, listener: Listener<Name>) {
    const set = this.listeners[name] as Set<Listener<Name>>;
    set.add(listener);
    return { remove: () => void set.delete(listener) };
  }
}

/** The connection that pages share. */
export const mqtt = new MqttConnection();
