import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { MbText } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

/** The way to the registration. */
export function NoAccount(link: { id: string; push: string }) {
  const fontSize = DefaultTheme.getSize('font-size-normal');
  return (
    <View style={styles.line}>
      <MbText style={{ color: '#666', fontSize }}>还没有账户?</MbText>
      <MbText {...link} style={[styles.link, { fontSize }]}>
        注册&gt;
      </MbText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  link: { paddingVertical: 6, paddingHorizontal: 4, color: accentColor },
});
