import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { t } from '#/framework/core/i18n';
import { Words, type TextShape } from '#/framework/runtime/layout/Words';

interface DialogBoxProps {
  title: string;
  titleStyle?: TextShape;
  confirmText?: string;
  confirm: () => unknown;
  cancel: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A dialog with content of its own, such as a field to fill in. For plain questions there is `askFirst`. */
export const DialogBox = ({ title, titleStyle, confirmText, confirm, cancel, style, children }: DialogBoxProps) => (
  // A tap on the words must not count as one beside the dialog.
  <View accessibilityViewIsModal aria-label={title} role="dialog" onStartShouldSetResponder={() => true} style={[styles.box, style]}>
    <Words size="medium" strong style={titleStyle}>
      {title}
    </Words>
    {children}
    <View style={styles.buttons}>
      <MbButton type="outline" title={t('common_cancel')} onPress={cancel} style={styles.button} />
      <MbButton type="solid" title={confirmText ?? t('common_confirm')} onPress={confirm} style={styles.button} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: { alignSelf: 'center', gap: 12, padding: 16, borderRadius: 14, backgroundColor: 'white' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
