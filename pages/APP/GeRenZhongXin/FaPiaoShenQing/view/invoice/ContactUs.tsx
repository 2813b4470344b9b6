/*
 * Draws the centred link 联系我们; its caller supplies both ids, so the page decides where a tap
 * leads.
 */
import { StyleSheet } from 'react-native';
import { accentColor } from '#/app/colors';
import { Touchable, Words } from '#/framework/components';

/** Leads to customer service, by the page's push node. */
export const ContactUs = ({ id, push }: { id: string; push: string }) => (
  <Touchable id={id} push={push} style={styles.link}>
    <Words color={accentColor}>联系我们</Words>
  </Touchable>
);

/**
 * minHeight keeps the short text easy to hit.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 24 },
});
