import { standIn } from './standIns';

export interface UpdatePackage {
  description: string;
  label?: string;
}

export type SyncStatus =
  | 'checkingForUpdate'
  | 'downloadingPackage'
  | 'awaitingUserAction'
  | 'installingUpdate'
  | 'upToDate'
  | 'updateIgnored'
  | 'updateInstalled'
  | 'unknownError';

export interface DownloadProgress {
  receivedBytes: number;
  totalBytes: number;
}

/** A stand-in for the service that brings new scripts to an installed app: there is never a newer package. */
export const hotUpdate = {
  /** The package that waits to be downloaded, or null. */
  checkForUpdate: () => standIn<UpdatePackage | null>('hotUpdate.checkForUpdate', [], () => null),

  /** The package that runs now, or null for the one that the app was installed with. */
  getUpdateMetadata: () => standIn<UpdatePackage | null>('hotUpdate.getUpdateMetadata', [], () => null),

  /** Downloads and installs the waiting package. A preset answer is the list of steps that it reports. */
  async sync(onStatus: (status: SyncStatus) => void, onProgress: (progress: DownloadProgress) => void) {
    const steps = await standIn<(SyncStatus | DownloadProgress)[]>('hotUpdate.sync', [], () => [
      'checkingForUpdate',
      'upToDate',
    ]);
    for (const step of steps) {
      if (typeof step === 'string') onStatus(step);
      else onProgress(step);
    }
  },

  restartApp: () =>
    standIn<void>('hotUpdate.restartApp', [], async () => {
      const { reloadAppAsync } = await import('expo');
      await reloadAppAsync();
    }),
};
