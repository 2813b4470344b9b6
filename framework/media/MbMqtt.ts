/*
 * Sets up the `mqtt` client from the page's config on mounting and passes its action and message
 * events to the page's handlers. Logging in is a separate step: the page calls `connect` once the
 * control has mounted, and topics are subscribed to through the same client. The handles kept in
 * `listening` tie the two ends together, since unmounting uses them to take the listeners off.
 */
import { t } from '#/framework/core/i18n';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { Control } from '#/framework/runtime/page/Control';
import { mqtt, type MqttEvents, type MqttSettings } from '#/platform/mqtt';

interface Login {
  username?: string;
  password?: string;
}

interface MbMqttProps {
  config: Partial<MqttSettings> & Login;
  onAction?: (event: MqttEvents['action']) => void;
  onMessage?: (event: MqttEvents['message']) => void;
}

const isWhole = ({ username, password }: Login = {}) => !!username && !!password;

/** Ties a page to an MQTT broker. It shows nothing, and the connection outlives it. */
export class MbMqtt extends Control<MbMqttProps> {
  private listening: Partial<Record<keyof MqttEvents, { remove(): void }>> = {};

  componentDidMount() {
    super.componentDidMount();
    const { host, port, clientId, ackType } = this.props.config;
    // A port of 0 counts as missing too. `listening` then stays empty, which `removeListener`
    // allows for.
    if (!host || !port) return MessageManager.show(t('MQTT_noHostAndPort'), 'warn');
    mqtt.initClient({ host, port, clientId, ackType });
    this.listening = {
      action: mqtt.on('action', (event) => this.fire('onAction', event)),
      message: mqtt.on('message', (event) => this.fire('onMessage', event)),
    };
  }

  componentWillUnmount() {
    this.removeListeners();
    super.componentWillUnmount();
  }

  /** Connects with the control's own login, unless another one is given. */
  async connect(given: Login = {}) {
    // Only a complete pair counts, so a name from one source is never joined to a password from
    // the other. Given a username alone, it uses the config's pair.
    const login = [given, this.props.config].find(isWhole);
    if (!login) return MessageManager.show(t('MQTT_noUsernameAndPassword'), 'warn');
    await mqtt.connect({ username: login.username, password: login.password });
  }

  disconnect = () => mqtt.disconnect();
  subscribe = (topic: string, qos: 0 | 1 | 2 = 0) => mqtt.subscribe(topic, qos);
  unsubscribe = (topic: string) => mqtt.unsubscribe(topic);

  /** The page hears nothing more from the broker. */
  removeListeners() {
    this.removeListener('action');
    this.removeListener('message');
  }

  removeListener(event: keyof MqttEvents) {
    this.listening[event]?.remove();
  }

  render() {
    return null;
  }
}
