import { t } from '#/framework/core/i18n';
import { notifications, type LocalNotification } from '#/platform/notifications';

const channel = 'message';
let opening: Promise<void> | undefined;

/** Phones ask the member whether they may show anything. */
export const openChannel = () =>
  (opening ??= notifications
    .createChannel({
      id: channel,
      name: t('MessageCenter_pushChannelName'),
      description: t('MessageCenter_pushChannelDescription'),
    })
    .catch(console.warn));

/** The phone tells of a message that has come for the member. */
export async function tellOfMessage(message: Omit<LocalNotification, 'channel'>) {
  await openChannel();
  await notifications.show({ channel, ...message });
}
