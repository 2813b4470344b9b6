import { AppConfig } from '#/framework/core/config';
import { keptSignIn, UsUtils } from '#/framework/core/session';
import { StorageFunc } from '#/framework/function/StorageFunc';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { credentials } from '#/platform/credentials';
import { files } from '#/platform/files';

/** Settings of the phone, whoever uses it. */
const settings = () => ['isSuggest', 'PRE_LOAD_FONTSIZE', `${AppConfig.projectName}_locale`];

/** The account is closed: nothing of the member stays here, the phone number for the next sign-in included. */
export async function forgetMember() {
  const chatFiles = JIMFileHelper.getDestPath();
  UsUtils.clean();
  UsUtils.lastPhone = '';
  // After whatever was still being written.
  await keptSignIn.clear();
  await Promise.allSettled([
    StorageFunc.clearStorage({ except: settings() }),
    credentials.clear(),
    // Downloads, unsaved work and chats. Most members have some of them only.
    files.remove(files.downloadPath),
    files.remove(`${files.documentPath}/documents`),
    files.remove(chatFiles),
  ]);
}
