import { t } from '#/framework/core/i18n';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import type { JIMMessage } from '#/framework/jim/packets';
import { Playback } from '#/framework/media/Playback';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { Store } from '#/framework/runtime/overlays/store';

const playback = new Playback(end);

function end(success: boolean) {
  voicePlayer.stop();
  if (!success) alert(t('Media_playFailed'));
}

/** Plays the chats' recordings, one at a time. */
export const voicePlayer = {
  /** The `msgId` of the recording that is heard. */
  playing: new Store<string | undefined>(undefined),

  /** Plays a recording, or ends it when it is the one that is heard. */
  async toggle({ msgId, chatId, to, extras }: JIMMessage) {
    const { playing } = voicePlayer;
    const isOn = playing.get() === msgId;
    voicePlayer.stop();
    if (isOn) return;
    playing.set(msgId);
    try {
      await playback.load(JIMFileHelper.getChatFilePath(chatId ?? to, extras?.fileName));
      playback.play();
    } catch {
      // A recording that another one has replaced meanwhile has not failed.
      if (playing.get() === msgId) end(false);
    }
  },

  stop() {
    playback.release();
    voicePlayer.playing.set(undefined);
  },
};
