/*
 * Ties short policy names to a title and a server key, and offers a text link that opens the
 * matching page in 'WebExplorer'. The link and `openPolicy` read the same table.
 */
import { StyleSheet } from 'react-native';
import { MbText } from '#/framework/components/MbText';
import { AppConfig } from '#/framework/core/config';
import { navigate } from '#/framework/runtime/navigation';

/**
 * `key` is sent as `Fid`: 'privacy' asks for PrivacyPolicyContent. A new entry widens `Policy` by
 * itself.
 */
const policies = {
  user: { title: '《用户协议》', key: 'UserPolicyContent' },
  privacy: { title: '《隐私协议》', key: 'PrivacyPolicyContent' },
};

type Policy = keyof typeof policies;

/** Opens the server's present wording. */
export function openPolicy(policy: Policy) {
  const query = new URLSearchParams({ pn: AppConfig.projectName, Fid: policies[policy].key });
  const page = '/pelv/HouTaiGongNen/JiChuShuJu/YinSiTiaoKuanWeiHu/func/YinSiTiaoKuan.func';
  navigate('WebExplorer', { uri: `${AppConfig.url}${page}?${query}` });
}

/** Its title within a line of text. */
export const PolicyLink = ({ policy }: { policy: Policy }) => (
  <MbText accessibilityRole="link" onPress={() => openPolicy(policy)} style={styles.link}>
    {policies[policy].title}
  </MbText>
);

const styles = StyleSheet.create({ link: { color: '#8D00C4', fontSize: 13 } });
