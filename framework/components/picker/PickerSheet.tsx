import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';

interface PickerSheetProps {
  title?: string;
  cancel: () => void;
  /** Without it a choice counts as soon as it is made. */
  confirm?: () => void;
  children?: ReactNode;
}

/** What a sheet holds in which something is chosen. */
export const PickerSheet = ({ title = t('EnumView_defaultTitle'), cancel, confirm, children }: PickerSheetProps) => (
  // A tap between its parts is none beside the sheet.
  <Pressable accessible={false} focusable={false} style={styles.sheet}>
    <View style={styles.head}>
      <HeadButton title={t('common_cancel')} color="#999" onPress={cancel} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {confirm ? (
        <HeadButton title={t('common_confirm')} color={DefaultTheme.themeColor} onPress={confirm} />
      ) : (
        <View style={styles.button} />
      )}
    </View>
    {children}
  </Pressable>
);

const HeadButton = ({ title, color, onPress }: { title: string; color: string; onPress: () => void }) => (
  <PressArea onPress={onPress} style={styles.button}>
    <Text style={{ color, fontSize: 16 }}>{title}</Text>
  </PressArea>
);

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, backgroundColor: 'white', cursor: 'auto' },
  head: { flexDirection: 'row', alignItems: 'center', height: 52 },
  button: { width: 72, height: 52, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, color: '#222', fontSize: 17, fontWeight: '600', textAlign: 'center' },
});
