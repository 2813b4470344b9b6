/*
 * Asks for and shows notices through `standIn`, with the browser's own Notification API as the
 * default step.
 */
import type * as phone from './notifications';
import { standIn } from './standIns';

export const notifications: typeof phone.notifications = {
  createChannel: (channel) =>
    standIn('notifications.createChannel', [channel], async () => {
      await globalThis.Notification?.requestPermission();
    }),

  show: (notification) =>
    standIn('notifications.show', [notification], () => {
      const { id, title = document.title, text, data } = notification;
      // Without permission the notice is dropped silently. The `tag` is what lets a later one with
      // the same id replace it.
      if (globalThis.Notification?.permission === 'granted') new Notification(title, { tag: id, body: text, data });
    }),
};
