/*
 * Shows a checkbox followed by links to the agreements that it covers. `Consent` draws the row and
 * leaves the ticked state to the checkbox, which the page reads by its id; `PolicyLink` opens one
 * agreement and can also stand alone.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { openPolicy, type Policy } from '#/app/openPolicy';
import { MbCheckBox, MbText, Words } from '#/framework/components';
import { t } from '#/framework/core/i18n';

/**
 * A function rather than a constant, so that `t` is asked at each rendering and follows a change
 * of language.
 */
const titles = (): Record<Policy, string> => ({
  UserPolicyContent: t('Login_userPolicyLink'),
  PrivacyPolicyContent: t('Login_privacyPolicyLink'),
  CancelUserPolicy: '《注销协议》',
  VipPolicy: '《Anvor之家会员服务权益》',
  VipPolicy1: '《扣款授权确认》',
});

export const PolicyLink = ({ policy }: { policy: Policy }) => (
  <MbText size="normal" color={accentColor} accessibilityRole="link" onPress={() => openPolicy(policy)} style={styles.link}>
    {titles()[policy]}
  </MbText>
);

interface ConsentProps {
  /** The checkbox's id: by it the page reads whether the box is ticked. */
  id: string;
  text: string;
  /**
   * An empty list shows the box alone. With two policies `and` appears once, before the second.
   */
  policies?: Policy[];
  /** The word between two policies. */
  and?: string;
}

/** A box to tick, and what the member agrees to. */
export const Consent = ({ id, text, policies = ['UserPolicyContent', 'PrivacyPolicyContent'], and = '和' }: ConsentProps) => (
  <View style={styles.line}>
    <MbCheckBox id={id} text={text} color={quietColor} />
    {policies.map((policy, place) => (
      <View key={policy} style={styles.line}>
        {place > 0 && <Words quiet>{and}</Words>}
        <PolicyLink policy={policy} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap' },
  link: { paddingVertical: 12 },
});
