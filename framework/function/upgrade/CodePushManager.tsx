/*
 * Looks for new scripts, offers them in a dialog and follows their installation there.
 * `codePushSync` opens the prompt, whose button starts `install`; the sync then reports its status
 * and progress to `CodePushManager`, which turns them into calls of `UpgradeDialog`. All cards go
 * through one `box`, so progress and failure replace the prompt instead of lying on top of it.
 */
import { failureText } from '#/framework/core/failureText';
import { t } from '#/framework/core/i18n';
import { UsUtils } from '#/framework/core/session';
import { PlainCard, ProgressBar, ProgressCard, PromptCard, ResultCard, Words } from '#/framework/function/upgrade/upgradeCards';
import { UpgradeDialogBox } from '#/framework/function/upgrade/upgradeDialog';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { hotUpdate, type DownloadProgress, type SyncStatus, type UpdatePackage } from '#/platform/hotUpdate';

type Callback = (waiting?: UpdatePackage | null) => void;

/** Brings new scripts to the installed app. */
class HotUpdateManager {
  /**
   * The last working step reported. Errors and final states are not stored, so on a failure it
   * still tells how far the sync had come.
   */
  syncStatus?: SyncStatus;
  private checking?: Promise<UpdatePackage | null>;

  ShareInstance() {
    return this;
  }

  /** Offers the waiting package. The callback is called when there is none. Calls at the same time share one check. */
  async codePushSync(callback?: Callback) {
    // `finally` clears the field on success and on failure, so a later call asks again instead of
    // getting an old answer.
    this.checking ??= hotUpdate.checkForUpdate().finally(() => (this.checking = undefined));
    // This is not awaited; it handles its own errors and does not hold up the offer.
    this.getUpdateMetadata();
    // A failed check becomes undefined, while null means that there is no package. The callback is
    // called only for null, so a failed check is not taken for "up to date".
    const waiting = await this.checking.catch(() => undefined);
    if (waiting) UpgradeDialog.show(waiting.description);
    else if (waiting === null) callback?.(waiting);
  }

  /**
   * As an arrow function it keeps its `this` when `install` hands it to the sync as a bare
   * callback.
   */
  codePushStatusDidChange = (status: SyncStatus) => {
    if (status === 'unknownError') {
      // The failure card appears only if the download was the last step stored.
      if (this.syncStatus === 'downloadingPackage') UpgradeDialog.downloadFail(t('CodePush_updateDownloadFailed'));
    } else if (['checkingForUpdate', 'downloadingPackage', 'installingUpdate'].includes(status)) {
      this.syncStatus = status;
    } else if (status === 'upToDate') {
      // The package has been withdrawn: nothing is left to wait for.
      UpgradeDialog.hidden();
    }
  };

  codePushDownloadDidProgress = ({ receivedBytes, totalBytes }: DownloadProgress) => {
    // With a total of 0 the division would give NaN or Infinity; otherwise 30 of 120 bytes give
    // 0.25.
    if (totalBytes > 0) UpgradeDialog.update(receivedBytes / totalBytes);
  };

  /** The label of the running scripts becomes part of the app's version. */
  async getUpdateMetadata() {
    try {
      const running = await hotUpdate.getUpdateMetadata();
      // Without a running update, or with an empty label, the version is "v0".
      UsUtils.setValue(UsUtils.KEYS.RESOURCE_VERSION, running?.label || 'v0');
    } catch (error) {
      MessageManager.error(failureText(error));
    }
  }
}

export const CodePushManager = new HotUpdateManager();

export function codePushSync(callback?: Callback) {
  CodePushManager.codePushSync(callback);
}

const box = new UpgradeDialogBox();

/**
 * A rejected sync takes the same path as a reported error. The promise is returned so that the
 * prompt's button stays busy meanwhile.
 */
const install = () =>
  hotUpdate
    .sync(CodePushManager.codePushStatusDidChange, CodePushManager.codePushDownloadDidProgress)
    .catch(() => CodePushManager.codePushStatusDidChange('unknownError'));

const progressOld = (fraction: number) => (
  <PlainCard title={t('CodePush_hintDownloadTitle')}>
    <Words numberOfLines={2}>{t('CodePush_hintDownloadMessage')}</Words>
    <ProgressBar fraction={fraction} />
  </PlainCard>
);

/** Leads through a hot update. The names with `_old` give the older look. */
export const UpgradeDialog = {
  // There is no button to decline, so the prompt stays until the sync changes or closes it.
  show(description?: string) {
    const upgrade = { title: t('Upgrade_mustUpgrade'), main: true, onPress: install };
    box.open(<PromptCard notes={description} buttons={[upgrade]} />);
  },

  show_old: () => box.open(progressOld(0)),

  hidden: () => box.close(),

  update: (fraction: number) =>
    box.change(<ProgressCard fraction={fraction} note={t('CodePush_hintDownloadMessage')} />),

  downloadFail(_reason?: string) {
    const restart = { title: t('CodePush_restartApp'), main: true, onPress: hotUpdate.restartApp };
    box.change(
      <ResultCard
        failed
        title={t('Upgrade_downloadFailed')}
        message={t('CodePush_upgradeMessage')}
        buttons={[restart]}
      />,
    );
  },

  update_old: (fraction: number) => box.change(progressOld(fraction)),

  downloadFail_old(reason: string) {
    const confirm = { title: t('common_confirm'), main: true, onPress: () => box.close() };
    box.change(
      <PlainCard title={t('CodePush_upgradeFailed')} buttons={[confirm]}>
        <Words>{t('CodePush_upgradeFailedMessage', { message: reason })}</Words>
      </PlainCard>,
    );
  },
};
