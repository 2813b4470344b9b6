import { AppConfig } from '#/framework/core/config';
import { keptSignIn, OrgFunc, signInKeys, UsUtils } from '#/framework/core/session';
import { StorageFunc } from '#/framework/function/StorageFunc';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { credentials } from '#/platform/credentials';
import { documents } from '#/platform/documents';
import { files } from '#/platform/files';

/** Settings of the phone, whoever uses it. */
const settings = () => ['isSuggest', 'PRE_LOAD_FONTSIZE', 'Theme', `${AppConfig.projectName}_locale`];

/** What the member has agreed to, how he signs in, and whether the phone fills that in for him. */
const signIn = ['agreeAgreement', ...signInKeys, 'isChecked', 'isRead', 'username', 'LOGIN_USER'];

/** Clears what can be loaded again. What the member has decided stays. */
export const clearCache = () => StorageFunc.clearStorage({ except: [...settings(), ...signIn] });

/** Removes all that the phone keeps of a member who has closed his account, his number for the next sign-in as well. */
export async function forgetMember() {
  // The member's sign-in may have ended with the account already.
  UsUtils.userInfo ??= { fuserid: UsUtils.former };
  const chatFiles = JIMFileHelper.getDestPath();
  const ownCollections = `_${OrgFunc.userId()}`;
  UsUtils.clean();
  UsUtils.lastPhone = '';
  // `clear` waits for writes that are under way: they would bring the member back.
  await keptSignIn.clear();
  await Promise.allSettled([
    StorageFunc.clearStorage({ except: settings() }),
    credentials.clear(),
    // Downloads, unsaved work and chats. Most members have some of them only.
    files.remove(files.downloadPath),
    documents.forget(ownCollections),
    files.remove(chatFiles),
  ]);
}
