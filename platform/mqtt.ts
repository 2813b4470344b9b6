import type { MqttClient } from 'mqtt';

export interface MqttSettings {
  host: string;
  port: string | number;
  clientId?: string;
  /** How messages are acknowledged: the client's own affair. */
  ackType?: unknown;
}

export interface MqttEvents {
  /** The connection stands (`state` true), or it failed or was lost. Each change is told once. */
  action: { type: 'connect'; state: boolean; error?: string };
  message: { message: { topic: string; payload: string; messageId?: number } };
}

type Listener<Name extends keyof MqttEvents> = (event: MqttEvents[Name]) => void;

const listeners = { action: new Set<Listener<'action'>>(), message: new Set<Listener<'message'>>() };

let settings: MqttSettings | undefined;
let client: Promise<MqttClient> | undefined;

async function open({ host, port, ...own }: MqttSettings, login: { username?: string; password?: string }) {
  const { connect } = await import('mqtt');
  const secure = Number(port) === 443 || globalThis.location?.protocol === 'https:';
  const opened = connect(`${secure ? 'wss' : 'ws'}://${host}:${port}/mqtt`, { ...own, ...login });

  // The client tries again every second. Its failures in between are no news.
  let known: boolean | undefined;
  const tell = (state: boolean, error?: string) => {
    if (state === known) return;
    known = state;
    listeners.action.forEach((listener) => listener({ type: 'connect', state, error }));
  };
  opened.on('connect', () => tell(true));
  opened.on('close', () => tell(false));
  opened.on('error', ({ message }) => tell(false, message));
  opened.on('message', (topic, payload, { messageId }) => {
    const event = { message: { topic, payload: payload.toString(), messageId } };
    listeners.message.forEach((listener) => listener(event));
  });
  return opened;
}

async function connected() {
  const open = await client;
  if (!open) throw new Error('MQTT: not connected');
  return open;
}

/** The app's one connection to an MQTT broker, over WebSocket. */
export const mqtt = {
  initClient(next: MqttSettings) {
    settings = next;
  },

  async connect(login: { username?: string; password?: string } = {}) {
    if (!settings) throw new Error('MQTT: no host');
    await mqtt.disconnect();
    client = open(settings, login);
    await client;
  },

  async disconnect() {
    const last = client;
    client = undefined;
    const open = await last;
    open?.removeAllListeners();
    open?.on('error', () => {});
    await open?.endAsync(true);
  },

  async subscribe(topic: string, qos: 0 | 1 | 2 = 0) {
    await (await connected()).subscribeAsync(topic, { qos });
  },

  async unsubscribe(topic: string) {
    await (await connected()).unsubscribeAsync(topic);
  },

  /** `remove` ends this listener alone: those of other pages stay. */
  on<Name extends keyof MqttEvents>(name: Name, listener: Listener<Name>) {
    const set = listeners[name] as Set<Listener<Name>>;
    set.add(listener);
    return { remove: () => void set.delete(listener) };
  },
};
