import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { openPolicy, type Policy } from '#/app/openPolicy';
import { MbCheckBox, MbText } from '#/framework/components';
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
}

/** A box to tick, and what the member agrees to. */
export const Consent = ({ id, text, policies = ['UserPolicyContent', 'PrivacyPolicyContent'] }: ConsentProps) => (
  <View style={styles.line}>
    <MbCheckBox id={id} text={text} color="#666" />
    <MbText style={styles.text}>
      <PolicyLink policy={policies[0]} />和<PolicyLink policy={policies[1]} />
    </MbText>
  </View>
);

const PolicyLink = ({ policy }: { policy: Policy }) => (
  <MbText accessibilityRole="link" onPress={() => openPolicy(policy)} style={styles.link}>
    {t(titles[policy])}
  </MbText>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap' },
  text: { color: '#666', fontSize: 14 },
  link: { color: accentColor, fontSize: 14 },
});
