import { StyleSheet, View } from 'react-native';
import { PressArea, type PressAreaProps } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

export interface PanelAction {
  title: string;
  onPress: () => void;
}

export interface PanelHeadProps {
  title?: string;
  /** Closes the panel. The button stands at the left. */
  close: () => void;
  /** A word in place of ✕, where ✕ would leave open whether a choice counts. */
  closeTitle?: string;
  /** A button at the right. */
  action?: PanelAction;
  titleColor?: string;
  titleBackgroundColor?: string;
}

/** The head of every panel that slides up from below. `MbFloatLayout` draws it for whoever gives it a title. */
export const PanelHead = ({ title, close, closeTitle, action, titleColor, titleBackgroundColor = 'white' }: PanelHeadProps) => (
  <View style={[styles.head, { backgroundColor: titleBackgroundColor }]}>
    <Side accessibilityLabel={closeTitle ?? t('common_close')} onPress={close}>
      {closeTitle ? <Words quiet>{closeTitle}</Words> : <Icon5 type="ii" name="close" size={22} color="#666" />}
    </Side>
    <Words accessibilityRole="header" size="medium" color={titleColor} strong numberOfLines={2} style={styles.title}>
      {title}
    </Words>
    {action ? (
      <Side onPress={action.onPress} style={styles.end}>
        <Words color={DefaultTheme.themeColor}>{action.title}</Words>
      </Side>
    ) : (
      <View style={styles.side} />
    )}
  </View>
);

const Side = ({ style, ...rest }: PressAreaProps) => <PressArea {...rest} style={[styles.side, style]} />;

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, minHeight: 52, justifyContent: 'center', paddingHorizontal: 16 },
  end: { alignItems: 'flex-end' },
  title: { flexShrink: 1, maxWidth: '60%', paddingVertical: 12, textAlign: 'center' },
});
