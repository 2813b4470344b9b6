import { StyleSheet, View } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { openPolicy, type Policy } from '#/app/openPolicy';
import { MbCheckBox, MbText, Words } from '#/framework/components';
import { t } from '#/framework/core/i18n';

const titles: Record<Policy, string> = {
  UserPolicyContent: 'Login_userPolicyLink',
  PrivacyPolicyContent: 'Login_privacyPolicyLink',
};

interface ConsentProps {
  /** The box under that name is ticked or not. */
  id: string;
  text: string;
  policies?: [Policy, Policy];
  /** Between them. */
  and?: string;
}

/** A box to tick, and what the member agrees to. */
export function Consent({ id, text, policies = ['UserPolicyContent', 'PrivacyPolicyContent'], and = '和' }: ConsentProps) {
  const link = (policy: Policy) => (
    <MbText size="normal" color={accentColor} accessibilityRole="link" onPress={() => openPolicy(policy)} style={styles.link}>
      {t(titles[policy])}
    </MbText>
  );
  return (
    <View style={styles.line}>
      <MbCheckBox id={id} text={text} color={quietColor} />
      {link(policies[0])}
      <Words quiet>{and}</Words>
      {link(policies[1])}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap' },
  link: { paddingVertical: 12 },
});
