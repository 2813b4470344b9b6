import * as Notifications from 'expo-notifications';
import { permissions } from './permissions';

/** A kind of notice, which the user can silence in the phone's settings. It sounds and vibrates until then. */
export interface NotificationChannel {
  id: string;
  name: string;
  description: string;
}

export interface LocalNotification {
  channel: string;
  /** A newer notification takes the place of the one with its id. */
  id?: string;
  title?: string;
  text: string;
  data?: Record<string, unknown>;
}

export const notifications = {
  /** Creating a channel again changes nothing. */
  async createChannel({ id, name, description }: NotificationChannel): Promise<void> {
    const { HIGH } = Notifications.AndroidImportance;
    const settings = { name, description, importance: HIGH, sound: 'default', enableVibrate: true };
    await Notifications.setNotificationChannelAsync(id, settings);
    // Recent phones show nothing until they have asked.
    await permissions.request('notifications');
  },

  async show({ channel, id, title, text, data }: LocalNotification): Promise<void> {
    // Without this, phones keep quiet while the app is in front.
    const shown = { shouldShowBanner: true, shouldShowList: true, shouldPlaySound: true, shouldSetBadge: false };
    Notifications.setNotificationHandler({ handleNotification: async () => shown });
    await Notifications.scheduleNotificationAsync({
      identifier: id,
      content: { title, body: text, data, sound: 'default', priority: Notifications.AndroidNotificationPriority.HIGH },
      trigger: { channelId: channel },
    });
  },
};
