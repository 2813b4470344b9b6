import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { openPolicy, type Policy } from '#/app/openPolicy';
import { MbCheckBox, MbText } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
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
export function Consent({ id, text, policies = ['UserPolicyContent', 'PrivacyPolicyContent'] }: ConsentProps) {
  const fontSize = DefaultTheme.getSize('font-size-normal');
  const link = (policy: Policy) => (
    <MbText accessibilityRole="link" onPress={() => openPolicy(policy)} style={{ color: accentColor, fontSize }}>
      {t(titles[policy])}
    </MbText>
  );
  return (
    <View style={styles.line}>
      <MbCheckBox id={id} text={text} color="#666" />
      <MbText style={{ color: '#666', fontSize }}>
        {link(policies[0])}和{link(policies[1])}
      </MbText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap' },
});
