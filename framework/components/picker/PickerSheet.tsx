import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { PanelHead, type PanelHeadProps } from '#/framework/components/box/PanelHead';
import { t } from '#/framework/core/i18n';

interface PickerSheetProps extends Pick<PanelHeadProps, 'title' | 'titleColor' | 'titleBackgroundColor'> {
  cancel: () => void;
  /** Confirms the choice. Without it a choice counts as soon as it is made. */
  confirm?: () => void;
  children?: ReactNode;
}

/** The content of a sheet in which something is chosen: a head, and the choices. */
export const PickerSheet = ({ title = t('EnumView_defaultTitle'), cancel, confirm, children, ...look }: PickerSheetProps) => (
  // A tap between the parts of the sheet must not count as one beside it.
  <Pressable accessible={false} focusable={false} style={styles.sheet}>
    <PanelHead
      {...look}
      title={title}
      close={cancel}
      closeTitle={t('common_cancel')}
      action={confirm && { title: t('common_confirm'), onPress: confirm }}
    />
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, backgroundColor: 'white', cursor: 'auto' },
});
