import { t } from '#/framework/core/i18n';
import { notifications, type LocalNotification } from '#/platform/notifications';

const channel = 'message';
let opening: Promise<void> | undefined;

/** Opens the channel for messages, once. The phone then asks the member whether the app may notify him. */
export const openChannel = () =>
  (opening ??= notifications
    .createChannel({
      id: channel,
      name: t('MessageCenter_pushChannelName'),
      description: t('MessageCenter_pushChannelDescription'),
    })
    .catch(console.warn));

/** Shows a notification of a message that has come for the member. */
export async function tellOfMessage(message: Omit<LocalNotification, 'channel'>) {
  await openChannel();
  await notifications.show({ channel, ...message });
}
