/*
 * Covers a file's tile according to its upload status: nothing after success, a button to retry
 * after a failure, and the progress in every other state. It keeps no state of its own; `file` and
 * `retry` come from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { UploadStatus } from '#/framework/core/files/attachment';
import { t } from '#/framework/core/i18n';
import type { ListedFile } from '#/framework/form/AttachmentList';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Words } from '#/framework/runtime/layout/Words';

interface UploadVeilProps {
  file: ListedFile;
  retry: () => void;
  /**
   * Should match the corners of what lies beneath, or the veil sticks out or leaves them bare.
   */
  borderRadius?: number;
}

/** Lies over a file that has not arrived yet. After a failure, a tap tries again. */
export function UploadVeil({ file: { fileStatus, progress }, retry, borderRadius = 8 }: UploadVeilProps) {
  if (fileStatus === UploadStatus.success) return null;
  if (fileStatus === UploadStatus.failed) {
    return (
      <PressArea onPress={retry} style={[styles.veil, styles.failed, { borderRadius }]}>
        <Icon5 type="ii" name="refresh" size={24} color="white" />
        <Words size="small" color="white">
          {t('Attachment_uploadFailed')}
        </Words>
      </PressArea>
    );
  }
  // Any status other than success and failed ends here. While progress is 0 or unknown a spinner
  // stands in for the number. Rounding down keeps 0.999 at 99%, so 100% does not show early.
  return (
    <View style={[styles.veil, { borderRadius }]}>
      {progress ? (
        <Words size="small" color="white">
          {Math.floor(progress * 100)}%
        </Words>
      ) : (
        <Busy color="white" />
      )}
    </View>
  );
}

/**
 * `failed` is listed after `veil` where both apply, so its red replaces the dark background.
 */
const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 2, backgroundColor: '#0006' },
  failed: { backgroundColor: '#e5484dcc' },
});
