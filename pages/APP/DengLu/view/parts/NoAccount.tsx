import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { MbText } from '#/framework/components';

/** The way to the registration. */
export const NoAccount = (link: { id: string; push: string }) => (
  <View style={styles.line}>
    <MbText style={styles.text}>还没有账户?</MbText>
    <MbText {...link} style={styles.link}>
      注册&gt;
    </MbText>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  text: { color: '#666', fontSize: 14 },
  link: { paddingVertical: 6, paddingHorizontal: 4, color: accentColor, fontSize: 14 },
});
