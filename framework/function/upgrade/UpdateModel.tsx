/*
 * Offers a new app version and brings it to the phone. On Android the package is downloaded with a
 * progress card and then handed to the installer; on other systems the link opens in the browser.
 * Prompt, progress and result take turns in one `box`, so closing it ends whichever card is
 * showing.
 */
import { ScrollView } from 'react-native';
import { failureText } from '#/framework/core/failureText';
import { MimeTypeUtils } from '#/framework/core/files/MimeTypeUtils';
import { t } from '#/framework/core/i18n';
import { PlainCard, ProgressCard, PromptCard, ResultCard, Words } from '#/framework/function/upgrade/upgradeCards';
import { UpgradeDialogBox } from '#/framework/function/upgrade/upgradeDialog';
import { fetchPackage, type UpgradeInfo } from '#/framework/function/upgrade/upgradePackage';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { device } from '#/platform/device';
import { files } from '#/platform/files';
import { canOpen, openAddress } from '#/platform/linking';

const box = new UpgradeDialogBox();

const close = () => box.close();

const getPackage = (info: UpgradeInfo) =>
  device.OS === 'android' ? download(info) : openInBrowser(info.new_download_link);

/**
 * Only the number 0 makes the upgrade optional. With 1, or with no value at all, there is no
 * button to skip it.
 */
const skipButtons = ({ update_must }: UpgradeInfo) =>
  update_must === 0 ? [{ title: t('Upgrade_notUpgrade'), onPress: close }] : [];

/** Offers a new version of the app, and installs it. */
export const UpdateModel = {
  show(info: UpgradeInfo) {
    const upgrade = { title: t('Upgrade_mustUpgrade'), main: true, onPress: () => getPackage(info) };
    box.open(<PromptCard notes={info.update_log} buttons={[upgrade, ...skipButtons(info)]} />);
  },

  /** The same offer in the older look. */
  show_old(info: UpgradeInfo) {
    const upgrade = { title: t('Upgrade_mustUpgrade'), main: true, onPress: () => getPackage(info) };
    box.open(
      <PlainCard title={t('Upgrade_title')} buttons={[...skipButtons(info), upgrade]}>
        <ScrollView style={{ maxHeight: 200 }}>
          <Words>{info.update_log}</Words>
        </ScrollView>
      </PlainCard>,
    );
  },

  hidden: close,
};

/** Fetches the package, and offers it to the phone's installer. */
export async function download(info: UpgradeInfo) {
  const showProgress = (fraction: number) => box.change(<ProgressCard fraction={fraction} />);
  // Trying again starts the whole download anew, with the same `info`.
  const again = { title: t('Upgrade_downloadAgain'), onPress: () => download(info) };
  // The prompt gives way at once, before the first progress report arrives.
  showProgress(0);
  try {
    const path = await fetchPackage(info, showProgress);
    // Where the upgrade is optional the second button closes the dialog; otherwise it offers
    // another download, so the result card has no way to dismiss it.
    const later = info.update_must === 0 ? { title: t('Upgrade_continueUse'), onPress: close } : again;
    const toInstaller = { title: t('Upgrade_install'), main: true, onPress: () => install(path) };
    const message = t('Upgrade_hintDownloadSuccess');
    box.change(<ResultCard title={t('common_hint')} message={message} buttons={[later, toInstaller]} />);
  } catch (error) {
    console.warn('The upgrade failed', error);
    // The dialog is closed first, so it no longer covers the app when the user comes back from the
    // browser.
    const inBrowser = () => {
      close();
      return openInBrowser(info.new_download_link);
    };
    const buttons = [
      { title: t('Upgrade_browserDownload'), onPress: inBrowser },
      { ...again, main: true },
    ];
    box.change(<ResultCard failed title={t('Upgrade_failed')} buttons={buttons} />);
  }
}

const explain = (error: unknown) => alert(t('common_hint'), failureText(error));

/**
 * An error is explained in an alert, and the result card stays, so the button can be pressed
 * again.
 */
const install = (path: string) => files.open(path, MimeTypeUtils.getMimeType(path)).catch(explain);

/**
 * Errors are shown here and not passed on, so callers need no handling of their own.
 */
async function openInBrowser(address: string) {
  try {
    if (await canOpen(address)) await openAddress(address);
  } catch (error) {
    explain(error);
  }
}
