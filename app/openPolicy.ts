import { AppConfig } from '#/framework/core/config';
import { navigate } from '#/framework/runtime/navigation/navigation';

export type Policy = 'UserPolicyContent' | 'PrivacyPolicyContent';

/** Opens an agreement in the server's present wording: one of these, or that on closing the account or on a membership. */
export function openPolicy(policy: Policy | 'CancelUserPolicy' | 'VipPolicy' | 'VipPolicy1') {
  const query = new URLSearchParams({ pn: AppConfig.projectName, Fid: policy });
  const page = '/pelv/HouTaiGongNen/JiChuShuJu/YinSiTiaoKuanWeiHu/func/YinSiTiaoKuan.func';
  navigate('WebExplorer', { uri: `${AppConfig.url}${page}?${query}` });
}
