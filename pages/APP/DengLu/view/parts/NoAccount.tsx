/*
 * Draws the line with the link to the registration; the caller gives the link its id and, if
 * wanted, the push it triggers.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { MbText, Words } from '#/framework/components';

/** The way to the registration. */
export const NoAccount = (link: { id: string; push?: string }) => (
  <View style={styles.line}>
    <Words quiet>还没有账户?</Words>
    <MbText {...link} size="normal" color={accentColor} style={styles.link}>
      注册&gt;
    </MbText>
  </View>
);

/**
 * The padding enlarges the area that takes a tap.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  link: { paddingVertical: 12, paddingHorizontal: 4 },
});
