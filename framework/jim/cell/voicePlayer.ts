import { t } from '#/framework/core/i18n';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import type { JIMMessage } from '#/framework/jim/packets';
import { Playback } from '#/framework/media/Playback';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { Store } from '#/framework/runtime/overlays/store';

const playback = new Playback(end);
playback.state.subscribe(() => {
  const { isPlaying, duration } = playback.state.get();
  voicePlayer.isPaused.set(duration > 0 && !isPlaying);
});

function end(success: boolean) {
  voicePlayer.stop();
  if (!success) alert(t('Media_playFailed'));
}

/** Plays the chats' recordings, one at a time. */
export const voicePlayer = {
  /** The `msgId` of the recording that is heard. */
  playing: new Store<string | undefined>(undefined),
  /** Whether the phone has interrupted the recording: for a call or other music, or because headphones were pulled out. */
  isPaused: new Store(false),

  /** Plays a recording, goes on with the one that was stopped, or ends the one that is heard. */
  async toggle({ msgId, chatId, to, extras }: JIMMessage) {
    const { playing, isPaused } = voicePlayer;
    const isOn = playing.get() === msgId;
    if (isOn && isPaused.get()) return playback.play();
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
