import { MbFormField } from '#/framework/form';
import { FormSection } from '#/pages/shared/shops/FormSection';
import { PhoneField } from '#/pages/shared/shops/ShopForm';

/** The enterprise under which a shop opens, and the phone number of the member who has recommended it. */
export const EnterpriseSection = ({ title, dataset }: { title: string; dataset: string }) => (
  <FormSection title={title} picture={require('#/app/resource/dpxx.png')} dataset={dataset}>
    <MbFormField field="SYS_FCOMPANYNAME" title="企业名称" readonly />
    <PhoneField
      field="FreferrerPhone"
      title="推荐人手机号(注册手机号)"
      direction="vertical"
      exps={(phone) => phone || '暂无'}
    />
  </FormSection>
);
