/*
 * Joins the project name and the policy's key, both encoded by URLSearchParams, into the address
 * of the server's agreement page and opens that in 'WebExplorer'.
 */
import { AppConfig } from '#/framework/core/config';
import { navigate } from '#/framework/runtime/navigation/navigation';

/**
 * These strings reach the server unchanged as `Fid`.
 */
export type Policy = 'UserPolicyContent' | 'PrivacyPolicyContent' | 'CancelUserPolicy' | 'VipPolicy' | 'VipPolicy1';

/** Opens an agreement in the server's present wording. */
export function openPolicy(policy: Policy) {
  const query = new URLSearchParams({ pn: AppConfig.projectName, Fid: policy });
  const page = '/pelv/HouTaiGongNen/JiChuShuJu/YinSiTiaoKuanWeiHu/func/YinSiTiaoKuan.func';
  navigate('WebExplorer', { uri: `${AppConfig.url}${page}?${query}` });
}
